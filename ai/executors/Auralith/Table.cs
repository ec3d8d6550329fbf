using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Sets two scales, pendulum summons a full field, and turns it into synchro, Xyz and link monsters that negate effects.</summary>
[Deck("Auralith", "AI_Auralith")]
public sealed partial class AuralithExecutor : DefaultExecutor
{
    public AuralithExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Effect);
        AddExecutor(ExecutorType.Activate, TackleDragon, Card27548199Effect_2);
        AddExecutor(ExecutorType.Activate, Dogcart, ResetFlag);
        AddExecutor(ExecutorType.Activate, UnderQuellithIce, Card57831349Effect);
        AddExecutor(ExecutorType.Activate, Discord, Card35561352Effect);
        AddExecutor(ExecutorType.Activate, Crier, Card79606837Effect);
        AddExecutor(ExecutorType.Activate, DovecoteFlock, Card88581108Effect);
        AddExecutor(ExecutorType.Activate, LampBoy, ResetFlag);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, Dragonet, Card69610326Effect);
        AddExecutor(ExecutorType.Activate, PageTurner, Card92559258Effect);
        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, Card73628505Effect);
        AddExecutor(ExecutorType.Activate, CallForTheBand, ResetFlag);
        AddExecutor(ExecutorType.Activate, BarrowOfTheLongDragons, Card41620959Effect);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, Card81439173Effect);
        AddExecutor(ExecutorType.Activate, SmallPrint, Card46372010Effect);
        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, ResetFlag);
        AddExecutor(ExecutorType.Activate, AuralithRing, Card32354768Effect);
        AddExecutor(ExecutorType.Activate, Evensong, Card74580251Effect);
        AddExecutor(ExecutorType.Activate, Latecomer, Card76794549Effect);
        AddExecutor(ExecutorType.Activate, Steward, Card24094258Effect);
        AddExecutor(ExecutorType.Summon, Dragonet, Card69610326Summon);
        AddExecutor(ExecutorType.Activate, AuntInTheFrontRow, Card96227613Effect);
        AddExecutor(ExecutorType.Activate, QuellithSpring, Card21495657Effect);
        AddExecutor(ExecutorType.Activate, Drone, Card96223501Effect);
        AddExecutor(ExecutorType.Activate, Echo, Card57777714Effect);
        AddExecutor(ExecutorType.Activate, QuellithFalls, Card58990362Effect);
        AddExecutor(ExecutorType.Activate, WhistleHoleWyrm, Card20773176Effect);
        AddExecutor(ExecutorType.Activate, Precentor, Card95401059Effect);
        AddExecutor(ExecutorType.Activate, Descant, Card22617205Effect);
        AddExecutor(ExecutorType.Activate, Dragonet, Card96227613Effect);
        AddExecutor(ExecutorType.Activate, Latecomer, Card96227613Effect);
        AddExecutor(ExecutorType.Activate, PitchStone, Card29432356Effect);
        AddExecutor(ExecutorType.Activate, OfficeBoy, Card11609969Effect);
        AddExecutor(ExecutorType.Summon, OfficeBoy, Card11609969Summon);
        AddExecutor(ExecutorType.Activate, PageTurner, Card92559258Effect_3);
        AddExecutor(ExecutorType.Activate, RosinwoodHound, Card27354732Effect);
        AddExecutor(ExecutorType.SpSummon, Psummon);
        AddExecutor(ExecutorType.Activate, RuntOfTheLitter, Card2295440Effect);
        AddExecutor(ExecutorType.Activate, PageTurner, Card92559258Effect_2);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, Card50588353Effect);
        AddExecutor(ExecutorType.SpSummon, DovecoteKeeper, Card96157835Summon);
        AddExecutor(ExecutorType.Activate, DovecoteKeeper, Card96157835Effect);
        AddExecutor(ExecutorType.SpSummon, Steward, Card24094258Summon);
        AddExecutor(ExecutorType.SpSummon, Usher, Card80696379Summon);
        AddExecutor(ExecutorType.Activate, Usher, Card80696379Effect);
        AddExecutor(ExecutorType.SpSummon, LandingBoard, Card36429703Summon);
        AddExecutor(ExecutorType.Activate, LandingBoard, Card36429703Effect);
        AddExecutor(ExecutorType.Activate, DovecoteHomer, Card14785765Effect);
        AddExecutor(ExecutorType.SpSummon, DovecoteFantail, Card73347079Summon);
        AddExecutor(ExecutorType.Activate, DovecoteFantail, Card73347079Effect);
        AddExecutor(ExecutorType.Activate, AllTheDovesAtOnce, ResetFlag);
        AddExecutor(ExecutorType.Activate, DovecoteTumbler, Card52159691Effect);
        AddExecutor(ExecutorType.SpSummon, DovecoteSquab);
        AddExecutor(ExecutorType.SpSummon, FourRoadsWyvern, Card74997493Summon);
        AddExecutor(ExecutorType.Activate, FourRoadsWyvern, Card74997493Effect);
        AddExecutor(ExecutorType.SpSummon, IceHarper, Card65536818Summon_2);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Card27548199Summon_2);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, Card50588353Summon);
        AddExecutor(ExecutorType.SpSummon, CandleEnd, Card41999284Summon);
        AddExecutor(ExecutorType.Activate, BailiffsCat, Card19580308Effect);
        AddExecutor(ExecutorType.SpSummon, KiteLoft, Card44097050Summon);
        AddExecutor(ExecutorType.Activate, KiteLoft, Card44097050Effect);
        AddExecutor(ExecutorType.SpSummon, IceHarper, Card65536818Summon);
        AddExecutor(ExecutorType.Activate, IceHarper, Card65536818Effect);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Card27548199Summon);
        AddExecutor(ExecutorType.Activate, TackleDragon, Card27548199Effect);
        AddExecutor(ExecutorType.SpSummon, Crier);
        AddExecutor(ExecutorType.SpSummon, Dogcart, Card33158448Summon);
        AddExecutor(ExecutorType.SpSummon, Lodger, Card27548199Summon);
        AddExecutor(ExecutorType.Activate, Lodger, Card74586817Effect);
        AddExecutor(ExecutorType.Activate, CandleEnd, Card41999284Effect);
        AddExecutor(ExecutorType.Activate, KiteFlyersSpool);
        AddExecutor(ExecutorType.Activate, MilkChurnRocket, Card9742784Effect);
        AddExecutor(ExecutorType.Activate, DovecoteHomer, Card14785765Effect_2);
        AddExecutor(ExecutorType.Summon, MilkChurnRocket, Card19580308Summon);
        AddExecutor(ExecutorType.Summon, BailiffsCat, Card19580308Summon);
        AddExecutor(ExecutorType.Summon, Bobbin, Card19580308Summon);
        AddExecutor(ExecutorType.Summon, Icicle, Card19580308Summon);
        foreach (var code in (int[])[QuellithSpring, Drone, PageTurner, Echo, OfficeBoy, Descant, Precentor, Dragonet])
            AddExecutor(ExecutorType.Summon, code, DefaultSummon);
        AddExecutor(ExecutorType.Summon, DefaultSummon);
        AddExecutor(ExecutorType.Activate, Bobbin, ResetFlag);
        AddExecutor(ExecutorType.Activate, FirstFiddle, Card3611830Effect);
        AddExecutor(ExecutorType.Activate, BogDragon, Card5560911Effect);
        AddExecutor(ExecutorType.Summon, DovecoteHomer, DefaultSummon_2);
        AddExecutor(ExecutorType.Summon, DefaultSummon_2);
        AddExecutor(ExecutorType.SpSummon, CandleEnd);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.SpellSet, SpellSet_2);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, DefaultPActivate);
        AddExecutor(ExecutorType.GoToEndPhase, GoToEndPhase);
    }

    public override bool OnSelectHand() => true;
}
