using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Sets two scales, pendulum summons a full field, and turns it into synchro, Xyz and link monsters that negate effects.</summary>
[Deck("Auralith", "AI_Auralith")]
public sealed partial class AuralithExecutor : DefaultExecutor
{
    public AuralithExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonEffectToNegate);
        AddExecutor(ExecutorType.Activate, Dogcart, AlwaysActivate);
        AddExecutor(ExecutorType.Activate, UnderQuellithIce, UnderQuellithIceEffect);
        AddExecutor(ExecutorType.Activate, Discord, DiscordEffect);
        AddExecutor(ExecutorType.Activate, Crier, CrierEffect);
        AddExecutor(ExecutorType.Activate, DovecoteFlock, DovecoteFlockEffect);
        AddExecutor(ExecutorType.Activate, LampBoy, AlwaysActivate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, Dragonet, DragonetEffect);
        AddExecutor(ExecutorType.Activate, PageTurner, PageTurnerEffect);
        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, CallForTheBand, AlwaysActivate);
        AddExecutor(ExecutorType.Activate, BarrowOfTheLongDragons, BarrowOfTheLongDragonsEffect);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, SmallPrint, SmallPrintEffect);
        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, AlwaysActivate);
        AddExecutor(ExecutorType.Activate, AuralithRing, AuralithRingEffect);
        AddExecutor(ExecutorType.Activate, Evensong, EvensongEffect);
        AddExecutor(ExecutorType.Activate, Latecomer, UseEffect);
        AddExecutor(ExecutorType.Activate, Steward, StewardEffect);
        AddExecutor(ExecutorType.Summon, Dragonet, DragonetSummon);
        AddExecutor(ExecutorType.Activate, AuntInTheFrontRow, PlaceScale);
        AddExecutor(ExecutorType.Activate, QuellithSpring, PlaceScaleOrUseEffect);
        AddExecutor(ExecutorType.Activate, Drone, PlaceScale);
        AddExecutor(ExecutorType.Activate, Echo, PlaceScaleOrUseEffect);
        AddExecutor(ExecutorType.Activate, QuellithFalls, QuellithFallsEffect);
        AddExecutor(ExecutorType.Activate, WhistleHoleWyrm, PlaceScaleOrUseEffect);
        AddExecutor(ExecutorType.Activate, Precentor, PlaceScaleOrUseEffect);
        AddExecutor(ExecutorType.Activate, Descant, PlaceScaleOrUseEffect);
        AddExecutor(ExecutorType.Activate, Dragonet, PlaceScale);
        AddExecutor(ExecutorType.Activate, Latecomer, PlaceScale);
        AddExecutor(ExecutorType.Activate, PitchStone, PitchStoneEffect);
        AddExecutor(ExecutorType.Activate, OfficeBoy, UseEffect);
        AddExecutor(ExecutorType.Summon, OfficeBoy, OfficeBoySummon);
        AddExecutor(ExecutorType.Activate, PageTurner, PlaceScale);
        AddExecutor(ExecutorType.Activate, RosinwoodHound, PlaceScaleOrUseEffect);
        AddExecutor(ExecutorType.SpSummon, PendulumSummon);
        AddExecutor(ExecutorType.Activate, RuntOfTheLitter, RuntOfTheLitterEffect);
        AddExecutor(ExecutorType.Activate, PageTurner, PageTurnerEffectOnScale);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.SpSummon, DovecoteKeeper, DovecoteKeeperSpSummon);
        AddExecutor(ExecutorType.Activate, DovecoteKeeper, DovecoteKeeperEffect);
        AddExecutor(ExecutorType.SpSummon, Steward, StewardSpSummon);
        AddExecutor(ExecutorType.SpSummon, Usher, UsherSpSummon);
        AddExecutor(ExecutorType.Activate, Usher, UsherEffect);
        AddExecutor(ExecutorType.SpSummon, LandingBoard, LandingBoardSpSummon);
        AddExecutor(ExecutorType.Activate, LandingBoard, LandingBoardEffect);
        AddExecutor(ExecutorType.Activate, DovecoteHomer, DovecoteHomerEffectInCombo);
        AddExecutor(ExecutorType.SpSummon, DovecoteFantail, DovecoteFantailSpSummon);
        AddExecutor(ExecutorType.Activate, DovecoteFantail, DovecoteFantailEffect);
        AddExecutor(ExecutorType.Activate, AllTheDovesAtOnce, AlwaysActivate);
        AddExecutor(ExecutorType.Activate, DovecoteTumbler, DovecoteTumblerEffect);
        AddExecutor(ExecutorType.SpSummon, DovecoteSquab);
        AddExecutor(ExecutorType.SpSummon, FourRoadsWyvern, FourRoadsWyvernSpSummon);
        AddExecutor(ExecutorType.Activate, FourRoadsWyvern, FourRoadsWyvernEffect);
        AddExecutor(ExecutorType.SpSummon, IceHarper, IceHarperSpSummonInCombo);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, TackleDragonSpSummonInCombo);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.SpSummon, CandleEnd, CandleEndSpSummon);
        AddExecutor(ExecutorType.Activate, BailiffsCat, BailiffsCatEffect);
        AddExecutor(ExecutorType.SpSummon, KiteLoft, KiteLoftSpSummon);
        AddExecutor(ExecutorType.Activate, KiteLoft, KiteLoftEffect);
        AddExecutor(ExecutorType.SpSummon, IceHarper, IceHarperSpSummon);
        AddExecutor(ExecutorType.Activate, IceHarper, IceHarperEffect);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Level8SpSummon);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonEffect);
        AddExecutor(ExecutorType.SpSummon, Crier);
        AddExecutor(ExecutorType.SpSummon, Dogcart, DogcartSpSummon);
        AddExecutor(ExecutorType.SpSummon, Lodger, Level8SpSummon);
        AddExecutor(ExecutorType.Activate, Lodger, LodgerEffect);
        AddExecutor(ExecutorType.Activate, CandleEnd, CandleEndEffect);
        AddExecutor(ExecutorType.Activate, KiteFlyersSpool);
        AddExecutor(ExecutorType.Activate, MilkChurnRocket, MilkChurnRocketEffect);
        AddExecutor(ExecutorType.Activate, DovecoteHomer, DovecoteHomerEffect);
        AddExecutor(ExecutorType.Summon, MilkChurnRocket, Level1TunerSummon);
        AddExecutor(ExecutorType.Summon, BailiffsCat, Level1TunerSummon);
        AddExecutor(ExecutorType.Summon, Bobbin, Level1TunerSummon);
        AddExecutor(ExecutorType.Summon, Icicle, Level1TunerSummon);
        foreach (var code in (int[])[QuellithSpring, Drone, PageTurner, Echo, OfficeBoy, Descant, Precentor, Dragonet])
            AddExecutor(ExecutorType.Summon, code, SmallMonsterSummon);
        AddExecutor(ExecutorType.Summon, SmallMonsterSummon);
        AddExecutor(ExecutorType.Activate, Bobbin, AlwaysActivate);
        AddExecutor(ExecutorType.Activate, FirstFiddle, FirstFiddleEffect);
        AddExecutor(ExecutorType.Activate, BogDragon, BogDragonEffect);
        AddExecutor(ExecutorType.Summon, DovecoteHomer, SmallMonsterSummonForVan);
        AddExecutor(ExecutorType.Summon, SmallMonsterSummonForVan);
        AddExecutor(ExecutorType.SpSummon, CandleEnd);
        AddExecutor(ExecutorType.SpellSet, TrapSet);
        AddExecutor(ExecutorType.SpellSet, QuickPlaySpellSet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, PlaceScaleForQuellithIce);
        AddExecutor(ExecutorType.GoToEndPhase, GoToEndPhase);
    }

    public override bool OnSelectHand() => true;
}
