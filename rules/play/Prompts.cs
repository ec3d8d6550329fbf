using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>Asks players. An answer that breaks the rules is refused, and the question stands until a good one comes.</summary>
internal sealed partial class Prompts(ManagedDuel duel)
{
    private readonly Answer answer = duel.LastAnswer;

    private MessageQueue Messages => duel.Messages;

    /// <summary>The maximum number of effects or cards of one kind in a prompt, so that every prompt fits into a message.</summary>
    public const int MaxOffers = 80;

    /// <summary>The description of the question whether to attack again after the other side's monsters changed.</summary>
    public const int AttackAgain = 30;

    /// <summary>The description of the question whether to attack past the other side's monsters.</summary>
    public const int AttackDirectly = 31;

    /// <summary>The description of a trigger that is always asked by yes or no, never in a list.</summary>
    public const int AlwaysAsked = 221;

    /// <summary>The description of the option for a card's first summon procedure.</summary>
    private const int UsualSummon = 1154;

    /// <summary>
    /// The card whose effect acts now without being activated. Nobody has seen that, so players are told before its first question.
    /// </summary>
    public Card? Watcher { get; set; }

    /// <summary>Names the card that the next question is about.</summary>
    public void Mention(int player, Card card) => Hint(player, card.CodeFor(player));

    public async Step<bool> YesNo(int player, int description)
    {
        TellWatcher();
        Messages.Send(new SelectYesNo(player, description));
        return await Index(2) == 1;
    }

    public async Step<bool> UseEffect(int player, Card card, int description)
    {
        duel.DeckSecrecy.NoteShown(card);
        Messages.Send(new SelectEffectYn(player, card.CodeFor(player), card.Place, description));
        return await Index(2) == 1;
    }

    /// <summary>Returns the index of the chosen text.</summary>
    public async Step<int> Option(int player, int[] descriptions)
    {
        TellWatcher();
        Messages.Send(new SelectOption(player, descriptions));
        return await Index(descriptions.Length);
    }

    /// <summary>Whether the player summons a monster in the way that an effect allows, and not in the usual one.</summary>
    public async Step<bool> OtherWay(int player, Effect way) =>
        way.Question == ProcedureQuestion.YesNo ? await YesNo(player, way.Description) : await Option(player, [UsualSummon, way.Description]) == 1;

    /// <summary>Asks for a battle position, unless only one is allowed.</summary>
    public async Step<CardPosition> Position(int player, int code, CardPosition allowed)
    {
        if (allowed == 0) throw new InvalidOperationException("There is no position to choose.");
        if (int.PopCount((int)allowed) == 1) return allowed;
        Messages.Send(new SelectPosition(player, code, allowed));
        while (true)
        {
            await Next();
            var chosen = (CardPosition)answer.Number;
            if (int.PopCount((int)chosen) == 1 && (chosen & allowed) != 0) return chosen;
            Refuse();
        }
    }

    /// <summary>Chooses one of the free zones, given as the asked player sees them. See <see cref="Zones"/>.</summary>
    public async Step<ShortPlace> Zone(int player, int free, int code)
    {
        if (free == 0) throw new InvalidOperationException("There is no free zone to choose.");
        if (int.PopCount(free) == 1) return Zones.PlaceOf(player, free);
        Hint(player, code);
        Messages.Send(new SelectPlace(player, 1, ~free));
        while (true)
        {
            await Next();
            if (ReadZone(player, free) is { } zone) return zone;
            Refuse();
        }
    }

    /// <summary>An index from 0 to below the count; -1 as well where it may be declined.</summary>
    private async Step<int> Index(int count, bool mayDecline = false)
    {
        while (true)
        {
            await Next();
            var chosen = answer.Number;
            if (chosen >= 0 && chosen < count || chosen == -1 && mayDecline) return chosen;
            Refuse();
        }
    }

    private ShortPlace? ReadZone(int player, int free)
    {
        if (!PlacesAnswer.TryRead(answer.Bytes, 1, out var places)) return null;
        var place = places.Places[0];
        return (Zones.BitOf(player, place) & free) != 0 ? place : null;
    }

    private void TellWatcher()
    {
        if (Watcher is { } card) Messages.Send(new Hint(HintKind.Card, card.Controller, card.Code));
        Watcher = null;
    }

    private void Hint(int player, SelectFor why)
    {
        TellWatcher();
        Hint(player, (int)why);
    }

    private void Hint(int player, int data) => Messages.Send(new Hint(HintKind.Select, player, data));

    private Stop Next() => new(duel, DuelStatus.Asking);

    private void Refuse() => Messages.Send(GameMessage.Retry);
}
