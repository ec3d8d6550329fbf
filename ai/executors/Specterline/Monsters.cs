using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class SpecterlineExecutor
{
    private static readonly int[] EggFodder =
        [CardId.PowderMillDragon, CardId.Card72529749, CardId.BadDreamOfWings, CardId.WitchWhoTakesPartExchange, CardId.CrookNeckDragonThatHerds];

    /// <summary>Always summons the Pike, and records the normal summon.</summary>
    private bool PikeOlderThanThePondSummon()
    {
        AI.SelectPlace(Zones.z1 | Zones.z3);
        summoned = true;
        return true;
    }

    /// <summary>Summons the Egg before a battle, and banishes cards of the extra deck for it.</summary>
    private bool GargantarEggStillWarmSpSummon()
    {
        AI.SelectPlace(Bot.MonsterZone[1] == null ? Zones.z1 : Zones.z3);
        if (!TrapDeckRules.IsEggWelcome(Util)) return false;
        AI.SelectPosition(CardPosition.FaceUpAttack);
        if (Bot.HasInExtra(CardId.CrookNeckDragonThatHerds)) AI.SelectMaterials(EggFodder, HintMsg.Remove);
        else AI.SelectMaterials(Bot.ExtraDeck.Take(5).ToList(), HintMsg.Remove);
        return true;
    }

    private bool GargantarEggStillWarmEffect() => TrapDeckRules.EggBanishesFoe(Bot, Enemy);

    /// <summary>Summons the Cinderling from a spare level 1 monster.</summary>
    private bool CinderlingOnTheCandleEndSpSummon() =>
        links.UseFirst(1, card => ScarecrowLinks.IsSpareLevel1(card) && !card.IsCode(CardId.CinderlingOnTheCandleEnd));

    private bool CinderlingOnTheCandleEndEffect() => links.CandleEndMayAct(Card);

    /// <summary>Summons the Mother from two tokens. Other tokens do not block her arrows, since they are used next.</summary>
    private bool MotherOfMolehillsSpSummon() => links.UsePairFor(CardId.MotherOfMolehills, ScarecrowLinks.IsSpareEarthLevel1, card => card.Level != 1);

    /// <summary>Always activates: she returns another Mother of Molehills to the hand.</summary>
    private bool MotherOfMolehillsEffect() => ChooseIds(CardId.MotherOfMolehills);

    /// <summary>Summons the Scythe-Tail from the Mother and two link monsters of rating 1.</summary>
    private bool ScytheTailOfTheLongMeadowSpSummon()
    {
        var monsters = Bot.GetMonsters();
        return monsters.Find(card => card.IsCode(CardId.MotherOfMolehills)) is { } mother
            && links.Use(3, monsters.Where(card => card.IsCode(CardId.CinderlingOnTheCandleEnd, CardId.SpiderInTheLedger)).Prepend(mother));
    }

    private bool ScytheTailOfTheLongMeadowEffect() => links.ScytheTailActs(Card, ActivateDescription);
}
