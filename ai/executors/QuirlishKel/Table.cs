using static Auton.Game.AI.Decks.QuirlishKelExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>
/// Plays the Quirlish cards without a fixed series of steps: it tracks which effects are still unused this turn, and banishes whatever will come back. While
/// the Sexton banishes all cards that would go to the graveyard, it links pawns so that they return.
/// </summary>
[Deck("QuirlishKel", "AI_QuirlishKel")]
public sealed partial class QuirlishKelExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int KnockThatNobodyMade = 34267821;
        public const int SextonOnStrike = 91800273;
        public const int MothAtTheWindow = 23434538;
        public const int OwletCountingVisitors = 42141493;
        public const int AFingerOnTheLips = 10045474;
        public const int NotInThisParish = 40366667;
        public const int WrenBehindTheChimney = 14558127;
        public const int StruckFromTheParishBook = 24224830;
        public const int PutByInTheTeaCaddy = 75500286;
        public const int OnlookerWhoKnowsBetter = 3723262;
        public const int PotboyKeepingScore = 30118811;
        public const int QuirlishCandleEnd = 96676583;
        public const int QuirlishOddDie = 69272449;
        public const int QuirlishLatchkey = 32061192;
        public const int QuirlishBeetle = 20938824;
        public const int QuirlishTouchMove = 93453053;
        public const int QuirlishBoard = 68337209;
        public const int QuirlishTakeBack = 20726052;
        public const int QuirlishSparePiece = 57111661;
        public const int QuirlishFairSwap = 94722358;
        public const int MagistrateOfSmallHours = 9940036;
        public const int RulebookWithPagesMissing = 92422871;
        public const int LandlordCallingTime = 39138610;
        public const int UmpireFromOverTheHill = 64211118;
        public const int QuirlishQueenSandglass = 21848500;
        public const int QuirlishQueenEggcup = 68059897;
        public const int QuirlishQueenInkpot = 95454996;
        public const int LostPropertyCart = 46947713;
        public const int HandDownTheCushions = 59859086;
        public const int BettorByTheFender = 9763474;
        public const int BellForThePotboy = 52698008;
        public const int CatUnderTheSettle = 30342076;
    }

    public static class SetCode
    {
        public const int Quirlish = 0x1BF;
    }

    public QuirlishKelExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.GoToBattlePhase, GoToBattlePhase);

        AddExecutor(ExecutorType.Activate, SextonOnStrike, Effect_Enemy_Turn);
        AddExecutor(ExecutorType.Activate, OwletCountingVisitors, Effect_Enemy_Turn);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Effect_Enemy_Turn);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Effect_Card10045474);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, NotInThisParish, Effect_Enemy_Chain);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, DefaultCard24224830);

        AddExecutor(ExecutorType.Activate, QuirlishOddDie, Effect_Card69272449);
        AddExecutor(ExecutorType.Activate, BettorByTheFender, Effect_Card9763474);
        AddExecutor(ExecutorType.Activate, HandDownTheCushions);
        AddExecutor(ExecutorType.Activate, BellForThePotboy);
        AddExecutor(ExecutorType.Activate, RulebookWithPagesMissing);
        AddExecutor(ExecutorType.Activate, LostPropertyCart);
        AddExecutor(ExecutorType.Activate, MagistrateOfSmallHours, Effect_Card9940036);
        AddExecutor(ExecutorType.Activate, UmpireFromOverTheHill, Effect_Card64211118);
        AddExecutor(ExecutorType.Activate, LandlordCallingTime, Effect_Card39138610);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, Effect_Quirlish_Link);
        AddExecutor(ExecutorType.Activate, QuirlishQueenEggcup, Effect_Quirlish_Link);
        AddExecutor(ExecutorType.Activate, QuirlishQueenSandglass, Effect_Card21848500);
        AddExecutor(ExecutorType.Activate, CatUnderTheSettle);

        AddExecutor(ExecutorType.Summon, QuirlishLatchkey, Summon_Card32061192);
        AddExecutor(ExecutorType.Summon, QuirlishOddDie, Summon_Card69272449);
        AddExecutor(ExecutorType.Summon, QuirlishCandleEnd, Summon_Card96676583);
        AddExecutor(ExecutorType.Summon, PotboyKeepingScore, Summon_Card30118811);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, Effect_Card32061192);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenEggcup, SP_Quirlish_Link);
        AddExecutor(ExecutorType.SpellSet, SpellSet_Quirlish);
        AddExecutor(ExecutorType.Activate, QuirlishCandleEnd, Effect_Card96676583);
        AddExecutor(ExecutorType.SpSummon, HandDownTheCushions, SP_Card59859086);
        AddExecutor(ExecutorType.SpSummon, BettorByTheFender, SP_Card9763474);
        AddExecutor(ExecutorType.SpSummon, CatUnderTheSettle, SP_Card30342076);
        AddExecutor(ExecutorType.SpSummon, BellForThePotboy, SP_Card52698008);

        AddExecutor(ExecutorType.Activate, QuirlishBoard, Effect_Remove);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, Effect_Remove);
        AddExecutor(ExecutorType.Activate, QuirlishSparePiece, Effect_Card57111661);
        AddExecutor(ExecutorType.Activate, QuirlishFairSwap, Effect_Card94722358);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, Effect_Card20938824);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, Effect_Card3723262);
        AddExecutor(ExecutorType.Activate, QuirlishTouchMove, Effect_Card93453053);

        AddExecutor(ExecutorType.SpSummon, QuirlishQueenSandglass, SP_Card21848500);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenInkpot, SP_Card95454996);
        AddExecutor(ExecutorType.Activate, QuirlishTakeBack, Effect_Card20726052);
        AddExecutor(ExecutorType.SpSummon, UmpireFromOverTheHill, SP_Card64211118);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, SP_Card39138610);
        AddExecutor(ExecutorType.SpellSet, QuirlishTouchMove);
        AddExecutor(ExecutorType.SpSummon, LostPropertyCart, SP_Card46947713);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
