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

        AddExecutor(ExecutorType.Activate, SextonOnStrike, EnemyTurnEffect);
        AddExecutor(ExecutorType.Activate, OwletCountingVisitors, EnemyTurnEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, EnemyTurnEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, NotInThisParish, NotInThisParishEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, DefaultCard24224830);

        AddExecutor(ExecutorType.Activate, QuirlishOddDie, QuirlishOddDieEffect);
        AddExecutor(ExecutorType.Activate, BettorByTheFender, BettorByTheFenderEffect);
        AddExecutor(ExecutorType.Activate, HandDownTheCushions);
        AddExecutor(ExecutorType.Activate, BellForThePotboy);
        AddExecutor(ExecutorType.Activate, RulebookWithPagesMissing);
        AddExecutor(ExecutorType.Activate, LostPropertyCart);
        AddExecutor(ExecutorType.Activate, MagistrateOfSmallHours, MagistrateOfSmallHoursEffect);
        AddExecutor(ExecutorType.Activate, UmpireFromOverTheHill, UmpireFromOverTheHillEffect);
        AddExecutor(ExecutorType.Activate, LandlordCallingTime, LandlordCallingTimeEffect);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, QueenEffect);
        AddExecutor(ExecutorType.Activate, QuirlishQueenEggcup, QueenEffect);
        AddExecutor(ExecutorType.Activate, QuirlishQueenSandglass, QuirlishQueenSandglassEffect);
        AddExecutor(ExecutorType.Activate, CatUnderTheSettle);

        AddExecutor(ExecutorType.Summon, QuirlishLatchkey, QuirlishLatchkeySummon);
        AddExecutor(ExecutorType.Summon, QuirlishOddDie, QuirlishOddDieSummon);
        AddExecutor(ExecutorType.Summon, QuirlishCandleEnd, QuirlishCandleEndSummon);
        AddExecutor(ExecutorType.Summon, PotboyKeepingScore, PotboyKeepingScoreSummon);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, QuirlishLatchkeyEffect);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenEggcup, QuirlishQueenEggcupSpSummon);
        AddExecutor(ExecutorType.SpellSet, QuirlishTrapSet);
        AddExecutor(ExecutorType.Activate, QuirlishCandleEnd, QuirlishCandleEndEffect);
        AddExecutor(ExecutorType.SpSummon, HandDownTheCushions, HandDownTheCushionsSpSummon);
        AddExecutor(ExecutorType.SpSummon, BettorByTheFender, BettorByTheFenderSpSummon);
        AddExecutor(ExecutorType.SpSummon, CatUnderTheSettle, CatUnderTheSettleSpSummon);
        AddExecutor(ExecutorType.SpSummon, BellForThePotboy, BellForThePotboySpSummon);

        AddExecutor(ExecutorType.Activate, QuirlishBoard, PawnSpellEffect);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, PawnSpellEffect);
        AddExecutor(ExecutorType.Activate, QuirlishSparePiece, QuirlishSparePieceEffect);
        AddExecutor(ExecutorType.Activate, QuirlishFairSwap, QuirlishFairSwapEffect);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, QuirlishBeetleEffect);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, OnlookerWhoKnowsBetterEffect);
        AddExecutor(ExecutorType.Activate, QuirlishTouchMove, QuirlishTouchMoveEffect);

        AddExecutor(ExecutorType.SpSummon, QuirlishQueenSandglass, QuirlishQueenSandglassSpSummon);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenInkpot, QuirlishQueenInkpotSpSummon);
        AddExecutor(ExecutorType.Activate, QuirlishTakeBack, QuirlishTakeBackEffect);
        AddExecutor(ExecutorType.SpSummon, UmpireFromOverTheHill, UmpireFromOverTheHillSpSummon);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, LandlordCallingTimeSpSummon);
        AddExecutor(ExecutorType.SpellSet, QuirlishTouchMove);
        AddExecutor(ExecutorType.SpSummon, LostPropertyCart, LostPropertyCartSpSummon);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
