using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Sends cards from its own deck to the graveyard (mills), and fusion summons with the monsters among them.</summary>
[Deck("Weepwater", "AI_Weepwater")]
public sealed partial class WeepwaterExecutor : DefaultExecutor
{
    public WeepwaterExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, DrippingEaves, Card6767771Effect_1);
        AddExecutor(ExecutorType.Activate, EelThatGuardsTheDrowned, () => IsEnemyTurn);
        AddExecutor(ExecutorType.Activate, WidowerOfTheWeir, Card28226490Effect);
        AddExecutor(ExecutorType.Activate, LadyWhoShutsTheMoor);
        AddExecutor(ExecutorType.SpSummon, Dogcart, Card33158448Summon);
        AddExecutor(ExecutorType.Activate, BrimmingMere, Card92731385Effect_2);
        AddExecutor(ExecutorType.SpSummon, LadyWhoShutsTheMoor, Card98127546Summon);
        AddExecutor(ExecutorType.SpSummon, SparkThatFetchesItsFriends, Card27381364Summon_2);
        AddExecutor(ExecutorType.SpSummon, Courier, Card65741786Summon_2);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, Card84815190Effect);
        AddExecutor(ExecutorType.Activate, AuntWhoSlamsTheDoor, Card80532587Effect);
        AddExecutor(ExecutorType.Activate, Sundew, Card69946549Effect);
        AddExecutor(ExecutorType.Activate, CherubWhoSaysHush, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CherubWhoShutsTheHymnal, DefaultTrap);
        AddExecutor(ExecutorType.Activate, InFullSpate, Card84330567Effect);
        AddExecutor(ExecutorType.Activate, Dogcart);
        AddExecutor(ExecutorType.Activate, WeepwaterVale, Card77103950Effect);
        AddExecutor(ExecutorType.Activate, Wellspring, Card572850Effect);
        AddExecutor(ExecutorType.Activate, BrimmingMere, Card92731385Effect);
        AddExecutor(ExecutorType.Activate, SparkThatFetchesItsFriends, Card27381364Effect);
        AddExecutor(ExecutorType.SpSummon, LadyWhoShutsTheMoor, Card98127546Summon_3);
        AddExecutor(ExecutorType.Activate, AngelWithARake, Card99937011Effect);
        AddExecutor(ExecutorType.Activate, CherubWhoGivesTheNote, Card92919429Effect);
        AddExecutor(ExecutorType.Activate, Trickle, Card74078255Effect);
        AddExecutor(ExecutorType.Activate, SuddenShower, Card37961969Effect);
        AddExecutor(ExecutorType.Activate, ChiefMourner, Card73956664Effect);
        AddExecutor(ExecutorType.Summon, CherubWhoGivesTheNote, Card92919429Summon);
        AddExecutor(ExecutorType.Summon, Trickle, RecordNormalSummon);
        AddExecutor(ExecutorType.Summon, ChiefMourner, RecordNormalSummon);
        AddExecutor(ExecutorType.Activate, AngelWithABarrow, Card62320425Effect);
        AddExecutor(ExecutorType.Activate, AngelWithASpade, Card25926710Effect);
        AddExecutor(ExecutorType.Activate, TinOwl, Card97518132Effect);
        AddExecutor(ExecutorType.Activate, WickerDragon, Card77723643Effect);
        AddExecutor(ExecutorType.Activate, CherubFallenOffTheFont, Card40177746Effect);
        AddExecutor(ExecutorType.Activate, WetBlanket, Card74920585Effect);
        AddExecutor(ExecutorType.Activate, DrippingEaves, () => !AllActivated());
        AddExecutor(ExecutorType.Activate, AngelWithABroom, Card99937011Effect);
        AddExecutor(ExecutorType.Activate, StrawBeast, () => Bot.Deck.Count > 0);
        AddExecutor(ExecutorType.Summon, CherubWhoGivesTheNote, () => !HoldsCounterCherub);
        AddExecutor(ExecutorType.SpSummon, EelThatGuardsTheDrowned, Card21044178Summon_2);
        AddExecutor(ExecutorType.SpSummon, SparkThatFetchesItsFriends, Card27381364Summon);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, Card84815190Summon);
        AddExecutor(ExecutorType.SpSummon, Dogcart, RecordSpecialSummon);
        AddExecutor(ExecutorType.SpSummon, EelThatGuardsTheDrowned, Card21044178Summon);
        AddExecutor(ExecutorType.Activate, Courier, Card65741786Effect);
        AddExecutor(ExecutorType.SpSummon, Courier, Card65741786Summon);
        AddExecutor(ExecutorType.SpSummon, LadyWhoShutsTheMoor, Card98127546Summon_2);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, Card38342335Effect);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, Card38342335Summon);
        AddExecutor(ExecutorType.Activate, CrossroadsConstable, Card21887175Effect);
        AddExecutor(ExecutorType.SpSummon, CrossroadsConstable, Card21887175Summon);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, Card84815190Summon_2);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, () => HasActive(SparkThatFetchesItsFriends));
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
