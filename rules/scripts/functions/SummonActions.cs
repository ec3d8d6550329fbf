using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>How effects bring monsters and set cards to the field.</summary>
internal static class SummonActions
{
    public static readonly HostFunction[] All =
    [
        HostFunction.Interactive("Duel.SpecialSummon", SpecialSummon),
        HostFunction.CommandWithResult("Duel.CreateToken", call => call.Return(call.Duel.MakeToken(call.Int(2), call.PlayerOf(1)))),
        HostFunction.Command("Duel.UseAsMaterial", UseAsMaterial),
        HostFunction.Interactive("Duel.SetSpell", SetSpell),
        HostFunction.Interactive("Duel.PlaceSpell", async call => call.Return(await call.Duel.Summons.PlaceSpell(call.Card(1), call.CauseWith(2)))),
        HostFunction.Interactive("Duel.PlaceScale", async call => call.Return(await call.Duel.Summons.PlaceScale(call.Card(1), call.CauseWith(2)))),
    ];

    /// <summary>Takes monsters, whose field they come to, the allowed positions, and the kind of summon.</summary>
    private static async Step<int> SpecialSummon(ScriptCall call)
    {
        using var cards = call.Cards(1);
        using var able = call.Duel.Groups.Rent();
        foreach (var card in cards)
        {
            if (card.IsIn(CardLocation.MonsterZone) || call.HasLost(card)) continue;
            if (!call.Duel.Values.Forbids(Change.CannotSpecialSummon, call.Player, card)) able.Add(card);
        }
        var side = call.IsNone(2) ? call.Player : call.PlayerOf(2);
        return call.Return(await call.Duel.Summons.Special(able, side, call.Positions(3), call.CauseWith(4)));
    }

    /// <summary>Takes the monster to be summoned, its material, the kind of summon, and where the material goes.</summary>
    private static void UseAsMaterial(ScriptCall call)
    {
        using var materials = call.Cards(2);
        var kind = (MoveReason)call.Int(3);
        if (call.Use is { Link: > 0 } && (kind & (MoveReason.Fusion | MoveReason.Ritual)) != 0) kind |= MoveReason.Effect;
        call.Duel.Do.UseAsMaterial(call.Card(1), materials, call.Player, kind, (CardLocation)call.Int(4, (int)CardLocation.Grave));
    }

    private static async Step<int> SetSpell(ScriptCall call)
    {
        var card = call.Card(1);
        if (!call.Duel.Summons.CanSetSpell(card)) return call.Return(false);
        await call.Duel.Summons.LaySpell(card, call.CauseWith(2));
        return call.Return(true);
    }
}
