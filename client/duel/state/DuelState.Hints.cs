using System.Globalization;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>What the engine says about moments, prompts, cards and players.</content>
public sealed partial class DuelState
{
    /// <summary>The description of the effect that forbids looking into graveyards.</summary>
    public const int CannotCheckGrave = 38723936;

    private const int SelectFromFieldFirst = 575;

    /// <summary>Names what has just happened, for the question that follows.</summary>
    public string ES_hint { get; private set; } = "";

    /// <summary>What the next selection is for.</summary>
    public string ES_selectHint { get; internal set; } = "";

    public bool ES_selectCardFromFieldFirstFlag { get; private set; }

    public HintKind Es_selectMSGHintType { get; private set; }

    /// <summary>The side of the last hint.</summary>
    public int Es_selectMSGHintPlayer { get; private set; }

    public int Es_selectMSGHintData { get; private set; }

    /// <summary>The card that was last offered to act in place of a destruction, until something else happens than the choice of its price.</summary>
    public GameCard? Saver { get; internal set; }

    /// <summary>The card that the engine has named because its effect applies without being activated, until something else happens.</summary>
    public GameCard? Applied { get; private set; }

    private void TakeHint(Hint hint)
    {
        var kind = hint.Type;
        change.Side = Setup.LocalPlayer(hint.Player);
        (Es_selectMSGHintType, Es_selectMSGHintPlayer, Es_selectMSGHintData) = (kind, change.Side, hint.Data);
        if (kind == HintKind.Card) Applied = CardOf(hint.Data);
        if (kind == HintKind.Zone) MarkedZones |= Setup.LocalZones(hint.Player, hint.Data);
        if (kind == HintKind.Moment) ES_hint = MomentText(hint.Data);
        if (kind == HintKind.Select) ES_selectHint = hint.Data == 0 ? "" : StringHelper.Get(hint.Data);
        ES_selectCardFromFieldFirstFlag = kind == HintKind.Select && hint.Data == SelectFromFieldFirst;
    }

    /// <summary>A card of this code as it is known, or else as it is printed.</summary>
    private GameCard CardOf(int code)
    {
        if (Cards.FirstOrDefault(card => card.data.Id == code) is { } known) return known;
        var unseen = new GameCard(new GPS(change.Side, CardLocation.Search, 0));
        unseen.SetCode(code);
        return unseen;
    }

    private void TakeHint(CardHint hint)
    {
        if (Find(hint.Place) is not { } card) return;
        switch (hint.Kind)
        {
            case 1 or 5: Record("Number: ", hint.Value.ToString(CultureInfo.InvariantCulture)); break;
            case 2: Record("Card: ", CardsManager.Get(hint.Value).Name); break;
            case 3: Record("Type: ", StringHelper.Race(hint.Value)); break;
            case 4: Record("Attribute: ", StringHelper.Attribute(hint.Value)); break;
            case 6: card.AddStringTail(StringHelper.Get(hint.Value)); break;
            case 7: card.RemoveStringTail(StringHelper.Get(hint.Value)); break;
        }

        void Record(string label, string? value)
        {
            card.RemoveStringTail(Loc.Text(label));
            card.AddStringTail(Loc.Text(label) + value);
        }
    }

    private void TakeHint(PlayerHint hint)
    {
        if (SideOf(hint.Player) != 0 || hint.Description != CannotCheckGrave) return;
        if (hint.Kind is PlayerHintType.DescAdd or PlayerHintType.DescRemove) cantCheckGrave = hint.Kind == PlayerHintType.DescAdd;
    }
}
