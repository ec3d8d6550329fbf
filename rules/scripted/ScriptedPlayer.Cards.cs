using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

public sealed partial class ScriptedPlayer
{
    private const string Choose = "choose ";
    private const string Nothing = "nothing";

    private readonly List<byte> chosen = [];

    private bool Cards(SelectCard prompt)
    {
        var isMaterial = true;
        foreach (var card in prompt.Cards)
        {
            codes.Add(card.Code);
            isMaterial &= card.Place.IsOverlay;
        }
        return isMaterial && !IsAboutThese() ? TakeFirst(prompt.Min) : ChooseAll(prompt.Min);
    }

    /// <summary>Chooses the first cards, since it seldom matters which material is detached.</summary>
    private bool TakeFirst(int count)
    {
        chosen.Clear();
        for (var i = 0; i < count; i++) chosen.Add((byte)i);
        new CardsAnswer(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(chosen)).Write(ref answer);
        return true;
    }

    private bool Cards(SelectTribute prompt)
    {
        foreach (var card in prompt.Cards) codes.Add(card.Code);
        return ChooseAll(prompt.Min);
    }

    /// <summary>Cards that are in already come first in the answer; their number does not matter.</summary>
    private bool Cards(SelectSum prompt)
    {
        foreach (var card in prompt.Cards) codes.Add(card.Code);
        return ChooseAll(prompt.Min, prompt.FixedCards.Length);
    }

    /// <summary>Chooses one card at a time. Several cards of one line are chosen one after the other, and then the choice is finished.</summary>
    private bool OneCard(SelectUnselect prompt)
    {
        foreach (var card in prompt.Cards) codes.Add(card.Code);
        foreach (var card in prompt.Chosen) codes.Add(card.Code);
        if (Take(Choose) is not { } text) return prompt.Finishable && Say(CardsAnswer.None);
        var names = text.Split(';', 2, StringSplitOptions.TrimEntries);
        if (names[0] == Nothing) return Say(CardsAnswer.None);
        if (names.Length == 2) lines.AddFirst(Choose + names[1]);
        var index = IndexOf(names[0]);
        if (index < 0) return false;
        new CardsAnswer([(byte)index]).Write(ref answer);
        return true;
    }

    private bool IsAboutThese() =>
        lines.First?.Value is { } line && line.StartsWith(Choose, StringComparison.OrdinalIgnoreCase)
        && Array.TrueForAll(line[Choose.Length..].Split(';', StringSplitOptions.TrimEntries), name => name == Nothing || IndexOf(name) >= 0);

    /// <summary>Takes every card if all have to be taken anyway, so that none must be named.</summary>
    private bool ChooseAll(int min, int alreadyIn = 0)
    {
        chosen.Clear();
        for (var i = 0; i < alreadyIn; i++) chosen.Add(0);
        var text = codes.Count > min || IsAboutThese() ? Take(Choose) : null;
        if (text == Nothing) return Say(CardsAnswer.None);
        if (text is null && codes.Count > min) return false;
        for (var i = 0; text is null && i < codes.Count; i++) chosen.Add((byte)i);
        foreach (var name in text?.Split(';', StringSplitOptions.TrimEntries) ?? [])
        {
            var index = IndexOf(name);
            if (index < 0) return false;
            chosen.Add((byte)index);
            codes[index] = 0;
        }
        new CardsAnswer(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(chosen)).Write(ref answer);
        return true;
    }
}
