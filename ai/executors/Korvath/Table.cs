using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Fuses Korvath with its own or the enemy's monsters, and lets the fusion monsters fetch more cards in the graveyard.</summary>
[Deck("Korvath", "AI_Korvath")]
public sealed partial class KorvathExecutor : DefaultExecutor
{
    public KorvathExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);
        AddExecutor(ExecutorType.Summon, AdvanceSummon);
        AddExecutor(ExecutorType.SpSummon, KorvathInCompany, Card3410461SpSummon);
        AddExecutor(ExecutorType.MonsterSet, Korvath, Card68468459Set);
        AddExecutor(ExecutorType.Activate, KorvathsFiddler, Card95515789ActivateInGrave);
        AddExecutor(ExecutorType.Activate, ScorchveilObjection, Card17751597Activate);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Activate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, ScorchveilKennel, Card32756828Activate);
        AddExecutor(ExecutorType.Activate, ScorchveilHush, Card19271881Activate);
        AddExecutor(ExecutorType.Activate, ScorchveilInvitation, Card36637374Activate);
        AddExecutor(ExecutorType.Activate, ScorchveilToast, Card29948294Activate);
        AddExecutor(ExecutorType.Activate, KorvathInFeathers, Card51409648Activate);
        AddExecutor(ExecutorType.Activate, ThreeInOneCoat, Card11321089Activate);
        AddExecutor(ExecutorType.Activate, TwinGatecrasher, Card92892239Activate);
        AddExecutor(ExecutorType.Activate, KorvathsJackdaw, Card19096726Activate);
        AddExecutor(ExecutorType.Activate, MurkcrownDowager, Card72272462Activate);
        AddExecutor(ExecutorType.Activate, KorvathInFrost, Card44146295Activate);
        AddExecutor(ExecutorType.Activate, HollowriftElder, Card32731036Activate);
        AddExecutor(ExecutorType.SpSummon, HollowriftElder, Card32731036SpSummon);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, Card81439173Activate);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, Card75500286Activate);
        AddExecutor(ExecutorType.Activate, MurkcrownFool, Card62962630Activate);
        AddExecutor(ExecutorType.Activate, KorvathInWhite, Card38811586Activate);
        AddExecutor(ExecutorType.Activate, OneMoreForSupper, Card6498706Activate);
        AddExecutor(ExecutorType.Activate, KorvathsShadow, Card25451383Activate);
        AddExecutor(ExecutorType.Activate, HollowriftDitchworm, Card60242223Activate);
        AddExecutor(ExecutorType.Summon, MurkcrownFool, Card62962630Summon);
        AddExecutor(ExecutorType.Summon, MurkcrownNurse, Card45883110SummonForSearch);
        AddExecutor(ExecutorType.Activate, KorvathsStoat, Card45484331Activate);
        AddExecutor(ExecutorType.Summon, KorvathsStoat, Card45484331Summon);
        AddExecutor(ExecutorType.Activate, ScorchveilGuestBook, Card18973184CardActivate);
        AddExecutor(ExecutorType.Activate, DragonOfTheChoirLoft, Card24915933Activate);
        AddExecutor(ExecutorType.Activate, KorvathInCompany, Card3410461Activate);
        AddExecutor(ExecutorType.Activate, KorvathInIron, Card1906812Activate);
        AddExecutor(ExecutorType.Activate, KorvathInAshes, Card41373230Activate);
        AddExecutor(ExecutorType.Activate, KorvathInEmbers, Card87746184Activate);
        AddExecutor(ExecutorType.Activate, KorvathInLamplight, Card70534340Activate);
        AddExecutor(ExecutorType.Summon, KorvathsFiddler, Card95515789Summon);
        AddExecutor(ExecutorType.Activate, Korvath, Card68468459Activate);
        AddExecutor(ExecutorType.Activate, ScorchveilWedding, Card44362883Activate);
        AddExecutor(ExecutorType.Activate, KorvathsFiddler, Card95515789Activate);
        AddExecutor(ExecutorType.Activate, ScorchveilWake, Card34995106Activate);
        AddExecutor(ExecutorType.Activate, ScorchveilEncore, Card82738008Activate);
        AddExecutor(ExecutorType.Activate, ScorchveilGuestBook, Card18973184Activate);
        AddExecutor(ExecutorType.Summon, Korvath, Card68468459Summon);
        AddExecutor(ExecutorType.Summon, MurkcrownNurse, Card45883110Summon);
        AddExecutor(ExecutorType.Activate, MurkcrownUnderstudy, Card36577931Activate);
        AddExecutor(ExecutorType.Activate, KorvathsJackdaw, Card19096726ActivateForSearch);
        AddExecutor(ExecutorType.Activate, AlmsFromTheCrypt, Card1984618Activate);
        AddExecutor(ExecutorType.MonsterSet, SetForCard11321089);
        AddExecutor(ExecutorType.MonsterSet, MurkcrownUnderstudy, Card36577931Set);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
        AddExecutor(ExecutorType.Activate, MurkcrownNurse, Card45883110Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkAbbess, Card53971455Activate);
        AddExecutor(ExecutorType.Activate, FloogateActivate);
    }
}
