using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Fuses Korvath with its own or the enemy's monsters, and lets the fusion monsters fetch more cards in the graveyard.</summary>
[Deck("Korvath", "AI_Korvath")]
public sealed partial class KorvathExecutor : DefaultExecutor
{
    public KorvathExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowActivate);
        AddExecutor(ExecutorType.Summon, AdvanceSummon);
        AddExecutor(ExecutorType.SpSummon, KorvathInCompany, KorvathInCompanySpSummon);
        AddExecutor(ExecutorType.MonsterSet, Korvath, KorvathSet);
        AddExecutor(ExecutorType.Activate, KorvathsFiddler, KorvathsFiddlerActivateInGrave);
        AddExecutor(ExecutorType.Activate, ScorchveilObjection, ScorchveilObjectionActivate);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookActivate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeActivate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsActivate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyActivate);
        AddExecutor(ExecutorType.Activate, ScorchveilKennel, ScorchveilKennelActivate);
        AddExecutor(ExecutorType.Activate, ScorchveilHush, ScorchveilHushActivate);
        AddExecutor(ExecutorType.Activate, ScorchveilInvitation, ScorchveilInvitationActivate);
        AddExecutor(ExecutorType.Activate, ScorchveilToast, ScorchveilToastActivate);
        AddExecutor(ExecutorType.Activate, KorvathInFeathers, KorvathInFeathersActivate);
        AddExecutor(ExecutorType.Activate, ThreeInOneCoat, ThreeInOneCoatActivate);
        AddExecutor(ExecutorType.Activate, TwinGatecrasher, TwinGatecrasherActivate);
        AddExecutor(ExecutorType.Activate, KorvathsJackdaw, KorvathsJackdawActivate);
        AddExecutor(ExecutorType.Activate, MurkcrownDowager, MurkcrownDowagerActivate);
        AddExecutor(ExecutorType.Activate, KorvathInFrost, KorvathInFrostActivate);
        AddExecutor(ExecutorType.Activate, HollowriftElder, HollowriftElderActivate);
        AddExecutor(ExecutorType.SpSummon, HollowriftElder, HollowriftElderSpSummon);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, WhatThePeatKeepsActivate);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, PutByInTheTeaCaddyActivate);
        AddExecutor(ExecutorType.Activate, MurkcrownFool, MurkcrownFoolActivate);
        AddExecutor(ExecutorType.Activate, KorvathInWhite, KorvathInWhiteActivate);
        AddExecutor(ExecutorType.Activate, OneMoreForSupper, OneMoreForSupperActivate);
        AddExecutor(ExecutorType.Activate, KorvathsShadow, KorvathsShadowActivate);
        AddExecutor(ExecutorType.Activate, HollowriftDitchworm, HollowriftDitchwormActivate);
        AddExecutor(ExecutorType.Summon, MurkcrownFool, MurkcrownFoolSummon);
        AddExecutor(ExecutorType.Summon, MurkcrownNurse, MurkcrownNurseSummonForSearch);
        AddExecutor(ExecutorType.Activate, KorvathsStoat, KorvathsStoatActivate);
        AddExecutor(ExecutorType.Summon, KorvathsStoat, KorvathsStoatSummon);
        AddExecutor(ExecutorType.Activate, ScorchveilGuestBook, ScorchveilGuestBookCardActivate);
        AddExecutor(ExecutorType.Activate, DragonOfTheChoirLoft, DragonOfTheChoirLoftActivate);
        AddExecutor(ExecutorType.Activate, KorvathInCompany, KorvathInCompanyActivate);
        AddExecutor(ExecutorType.Activate, KorvathInIron, KorvathInIronActivate);
        AddExecutor(ExecutorType.Activate, KorvathInAshes, KorvathInAshesActivate);
        AddExecutor(ExecutorType.Activate, KorvathInEmbers, KorvathInEmbersActivate);
        AddExecutor(ExecutorType.Activate, KorvathInLamplight, KorvathInLamplightActivate);
        AddExecutor(ExecutorType.Summon, KorvathsFiddler, KorvathsFiddlerSummon);
        AddExecutor(ExecutorType.Activate, Korvath, KorvathActivate);
        AddExecutor(ExecutorType.Activate, ScorchveilWedding, ScorchveilWeddingActivate);
        AddExecutor(ExecutorType.Activate, KorvathsFiddler, KorvathsFiddlerActivate);
        AddExecutor(ExecutorType.Activate, ScorchveilWake, ScorchveilWakeActivate);
        AddExecutor(ExecutorType.Activate, ScorchveilEncore, ScorchveilEncoreActivate);
        AddExecutor(ExecutorType.Activate, ScorchveilGuestBook, ScorchveilGuestBookActivate);
        AddExecutor(ExecutorType.Summon, Korvath, KorvathSummon);
        AddExecutor(ExecutorType.Summon, MurkcrownNurse, MurkcrownNurseSummon);
        AddExecutor(ExecutorType.Activate, MurkcrownUnderstudy, MurkcrownUnderstudyActivate);
        AddExecutor(ExecutorType.Activate, KorvathsJackdaw, KorvathsJackdawActivateForSearch);
        AddExecutor(ExecutorType.Activate, AlmsFromTheCrypt, AlmsFromTheCryptActivate);
        AddExecutor(ExecutorType.MonsterSet, SetForThreeInOneCoat);
        AddExecutor(ExecutorType.MonsterSet, MurkcrownUnderstudy, MurkcrownUnderstudySet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
        AddExecutor(ExecutorType.Activate, MurkcrownNurse, MurkcrownNurseActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkAbbess, CreedmarkAbbessActivate);
        AddExecutor(ExecutorType.Activate, FloogateActivate);
    }
}
