using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Fuses Korvath with its own or the enemy's monsters, and lets the fusion monsters fetch more cards in the graveyard.</summary>
[Deck("Korvath", "AI_Korvath")]
public sealed partial class KorvathExecutor : DefaultExecutor
{
    public KorvathExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Summon, AdvanceSummon);
        AddExecutor(ExecutorType.SpSummon, KorvathInCompany, KorvathInCompanySpSummon);
        AddExecutor(ExecutorType.MonsterSet, Korvath, KorvathSet);
        AddExecutor(ExecutorType.Activate, KorvathsFiddler, KorvathsFiddlerEffectInGrave);
        AddExecutor(ExecutorType.Activate, ScorchveilObjection, ScorchveilObjectionEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, ScorchveilKennel, ScorchveilKennelEffect);
        AddExecutor(ExecutorType.Activate, ScorchveilHush, ScorchveilHushEffect);
        AddExecutor(ExecutorType.Activate, ScorchveilInvitation, ScorchveilInvitationEffect);
        AddExecutor(ExecutorType.Activate, ScorchveilToast, ScorchveilToastEffect);
        AddExecutor(ExecutorType.Activate, KorvathInFeathers, KorvathInFeathersEffect);
        AddExecutor(ExecutorType.Activate, ThreeInOneCoat, ThreeInOneCoatEffect);
        AddExecutor(ExecutorType.Activate, TwinGatecrasher, TwinGatecrasherEffect);
        AddExecutor(ExecutorType.Activate, KorvathsJackdaw, KorvathsJackdawEffect);
        AddExecutor(ExecutorType.Activate, MurkcrownDowager, MurkcrownDowagerEffect);
        AddExecutor(ExecutorType.Activate, KorvathInFrost, KorvathInFrostEffect);
        AddExecutor(ExecutorType.Activate, HollowriftElder, HollowriftElderEffect);
        AddExecutor(ExecutorType.SpSummon, HollowriftElder, HollowriftElderSpSummon);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, PutByInTheTeaCaddyEffect);
        AddExecutor(ExecutorType.Activate, MurkcrownFool, MurkcrownFoolEffect);
        AddExecutor(ExecutorType.Activate, KorvathInWhite, KorvathInWhiteEffect);
        AddExecutor(ExecutorType.Activate, OneMoreForSupper, OneMoreForSupperEffect);
        AddExecutor(ExecutorType.Activate, KorvathsShadow, KorvathsShadowEffect);
        AddExecutor(ExecutorType.Activate, HollowriftDitchworm, HollowriftDitchwormEffect);
        AddExecutor(ExecutorType.Summon, MurkcrownFool, MurkcrownFoolSummon);
        AddExecutor(ExecutorType.Summon, MurkcrownNurse, MurkcrownNurseSummonForSearch);
        AddExecutor(ExecutorType.Activate, KorvathsStoat, KorvathsStoatEffect);
        AddExecutor(ExecutorType.Summon, KorvathsStoat, KorvathsStoatSummon);
        AddExecutor(ExecutorType.Activate, ScorchveilGuestBook, PlayGuestBook);
        AddExecutor(ExecutorType.Activate, DragonOfTheChoirLoft, DragonOfTheChoirLoftEffect);
        AddExecutor(ExecutorType.Activate, KorvathInCompany, KorvathInCompanyEffect);
        AddExecutor(ExecutorType.Activate, KorvathInIron, KorvathInIronEffect);
        AddExecutor(ExecutorType.Activate, KorvathInAshes, KorvathInAshesEffect);
        AddExecutor(ExecutorType.Activate, KorvathInEmbers, KorvathInEmbersEffect);
        AddExecutor(ExecutorType.Activate, KorvathInLamplight, KorvathInLamplightEffect);
        AddExecutor(ExecutorType.Summon, KorvathsFiddler, KorvathsFiddlerSummon);
        AddExecutor(ExecutorType.Activate, Korvath, KorvathEffect);
        AddExecutor(ExecutorType.Activate, ScorchveilWedding, ScorchveilWeddingEffect);
        AddExecutor(ExecutorType.Activate, KorvathsFiddler, KorvathsFiddlerEffect);
        AddExecutor(ExecutorType.Activate, ScorchveilWake, ScorchveilWakeEffect);
        AddExecutor(ExecutorType.Activate, ScorchveilEncore, ScorchveilEncoreEffect);
        AddExecutor(ExecutorType.Activate, ScorchveilGuestBook, ScorchveilGuestBookEffect);
        AddExecutor(ExecutorType.Summon, Korvath, KorvathSummon);
        AddExecutor(ExecutorType.Summon, MurkcrownNurse, MurkcrownNurseSummon);
        AddExecutor(ExecutorType.Activate, MurkcrownUnderstudy, MurkcrownUnderstudyEffect);
        AddExecutor(ExecutorType.Activate, KorvathsJackdaw, KorvathsJackdawEffectToSearch);
        AddExecutor(ExecutorType.Activate, AlmsFromTheCrypt, AlmsFromTheCryptEffect);
        AddExecutor(ExecutorType.MonsterSet, MonsterSetForCoat);
        AddExecutor(ExecutorType.MonsterSet, MurkcrownUnderstudy, MurkcrownUnderstudySet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Activate, MurkcrownNurse, MurkcrownNurseEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkAbbess, CreedmarkAbbessEffect);
        AddExecutor(ExecutorType.Activate, OtherCardEffect);
    }
}
