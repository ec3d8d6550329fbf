using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.RadiantorMurkmaw.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class RadiantorMurkmaw
{
    private static readonly int[] Fusions = [OldFriendsWhoDoNotSpeak, GloamrigHayWain, GloamrigGuyOnTheBonfire, GloamrigTurnstile];
    private static readonly int[] Revivals = [OldFriendsWhoDoNotSpeak, GargantarOfTheBurningLing, GargantarOfTheDrownedFell, MurkmawEggThief];

    private static readonly int[] LargeFodder =
        [Glowworm, GargantarOfTheBurningLing, GargantarOfTheDrownedFell, GargantarOfTheHollowHill, MurkmawMatron, MurkmawEggThief, HayKnifeWidow];

    private static readonly int[] BuriedLargeFodder =
        [Glowworm, GargantarOfTheBurningLing, MurkmawMatron, GargantarOfTheDrownedFell, GargantarOfTheHollowHill, MurkmawEggThief, HayKnifeWidow];

    private static readonly int[] SmallFodder =
    [
        GloamrigStrawBeast, GloamrigWickerDragon, RadiantorPedlar, GloamrigTinLizard, MurkmawEggThief, RadiantorTrailblazer, RadiantorKnockerUp,
        GloamrigBesomHedgehog, WrenBehindTheChimney, WillOTheDitch, GloamrigPaperHawk, MothAtTheWindow, MushroomFromLastYear, OnionThatCameUpAgain,
        NurseWhoTucksEverybodyIn,
    ];

    /// <summary>Always activates.</summary>
    private static bool TurningTheHeapEffect() => true;

    /// <summary>Sets the trap if it can no longer be activated from the hand.</summary>
    private bool AFingerOnTheLipsSet() => !Bot.IsFieldEmpty();

    /// <summary>Sets a card if the hand would otherwise have to discard at the end of the turn.</summary>
    private bool SpellSet() => Bot.Hand.Count > 6 && Duel.Phase == DuelPhase.Main2;

    /// <summary>Always activates: fetches the Trailblazer, and after that the Knocker-Up, who revives him.</summary>
    private bool RadiantorReveilleEffect() => ChooseIds(Bot.HasInHandOrInGraveyard(RadiantorTrailblazer) ? RadiantorKnockerUp : RadiantorTrailblazer);

    /// <summary>Activates if the opponent has at least two more monsters than the bot.</summary>
    private bool TheHillsChangePlacesEffect() => Enemy.GetMonsterCount() - Bot.GetMonsterCount() >= 2 && DefaultCard99330325();

    /// <summary>Sends the Matron to the graveyard once a turn while she can fetch a Tonic, and later other monsters.</summary>
    private bool WhatThePeatKeepsEffect() => Bot.GetRemainingCount(MurkmawGrowingTonic, 3) <= 0
        ? ChooseIds(GloamrigTinLizard, NurseWhoTucksEverybodyIn)
        : !usedMatron && ChooseIds(MurkmawMatron);

    /// <summary>Revives the Widow at once, and others only if the opponent's best monster is stronger.</summary>
    private bool WhoeverAnswersFirstEffect()
    {
        if (Bot.HasInGraveyard(HayKnifeWidow) && widowSummons > 0) return ChooseIds(HayKnifeWidow);
        return Util.IsOneEnemyBetter(true) && Bot.HasInGraveyard(Revivals) && ChooseIds(Revivals);
    }

    /// <summary>Activates the Tonic if the Widow is missing and the opponent has a monster. It is considered once a turn.</summary>
    private bool MurkmawGrowingTonicEffect()
    {
        if (HasFaceupWidow || usedTonic) return false;
        usedTonic = true;
        AI.SelectCard(Bot.HasInGraveyard(LargeFodder) ? BuriedLargeFodder : LargeFodder);
        AI.SelectNextCard(SmallFodder);
        AI.SelectThirdCard(HayKnifeWidow);
        return Enemy.GetMonsterCount() > 0;
    }

    /// <summary>Fuses with material from the deck, else into the Turnstile against an empty field, or the Old Friends against a stronger monster.</summary>
    private bool GloamrigBalingTwineEffect()
    {
        const CardType Bosses = CardType.Xyz | CardType.Fusion | CardType.Synchro;
        if (HasInExtraZone(Bosses)) return false;
        if (Enemy.GetMonsters().Exists(card => card.HasType(Bosses | CardType.Link)))
        {
            AI.SelectCard(Fusions);
            AI.SelectNextCard(GloamrigTinLizard, GloamrigStrawBeast, GloamrigBesomHedgehog, GloamrigWickerDragon, GloamrigPaperHawk,
                NurseWhoTucksEverybodyIn);
            return SummonIn(CardPosition.FaceUpAttack);
        }
        List<ClientCard> own = [.. Bot.Hand, .. Bot.GetMonsters()];
        if (Enemy.GetMonsterCount() == 0 && own.Where(card => card.HasAttribute(CardAttribute.Dark)).Take(2).ToList() is [_, _] dark)
        {
            AI.SelectCard(GloamrigTurnstile);
            AI.SelectMaterials(dark);
            return SummonIn(CardPosition.FaceUpAttack);
        }
        return Util.IsOneEnemyBetter() && own.Exists(card => card.HasAttribute(CardAttribute.Light))
            && ChooseIds(OldFriendsWhoDoNotSpeak) && SummonIn(CardPosition.FaceUpAttack);
    }

    /// <summary>Activates the trap. On the field it needs a strong monster that is worth negating.</summary>
    private bool TheWindGoesOutOfItEffect() =>
        Card.Location == CardLocation.Grave || (Enemy.GetMonsters().Exists(card => card.Attack >= 2000) && DefaultCard78474168());

    /// <summary>Always activates: gets the Twine back from the graveyard, else draws.</summary>
    private bool GloamrigChangeOfSceneEffect() => ChooseIds(Bot.HasInGraveyard(GloamrigBalingTwine) ? GloamrigBareFrame : GloamrigStrawBeast);

    /// <summary>Summons the Bare Frame as a blocker when the opponent's battle begins, or when it is targeted.</summary>
    private bool GloamrigBareFrameEffect()
    {
        if (Card.Location != CardLocation.SpellZone) return true;
        if (!(IsEnemyBattleStart && Bot.BattlingMonster == null) && !DefaultOnBecomeTarget()) return false;
        Logger.DebugWriteLine($"{Card.Name} is summoned as a blocker");
        return SummonIn(CardPosition.FaceUpDefence);
    }
}
