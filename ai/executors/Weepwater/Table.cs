using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Sends cards from its own deck to the graveyard (mills), and fusion summons with the monsters among them.</summary>
[Deck("Weepwater", "AI_Weepwater")]
public sealed partial class WeepwaterExecutor : DefaultExecutor
{
    public WeepwaterExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, DrippingEaves, PlayDrippingEaves);
        AddExecutor(ExecutorType.Activate, EelThatGuardsTheDrowned, () => IsEnemyTurn);
        AddExecutor(ExecutorType.Activate, WidowerOfTheWeir, WidowerOfTheWeirEffect);
        AddExecutor(ExecutorType.Activate, LadyWhoShutsTheMoor);
        AddExecutor(ExecutorType.SpSummon, Dogcart, DogcartSpSummon);
        AddExecutor(ExecutorType.Activate, BrimmingMere, BrimmingMereEffectUnderTurnstile);
        AddExecutor(ExecutorType.SpSummon, LadyWhoShutsTheMoor, LadyWhoShutsTheMoorSpSummonUnderTurnstile);
        AddExecutor(ExecutorType.SpSummon, SparkThatFetchesItsFriends, SparkThatFetchesItsFriendsSpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, Courier, CourierSpSummonUnderTurnstile);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, DameOfTheGorseHuntEffect);
        AddExecutor(ExecutorType.Activate, AuntWhoSlamsTheDoor, AuntWhoSlamsTheDoorEffect);
        AddExecutor(ExecutorType.Activate, Sundew, SundewEffect);
        AddExecutor(ExecutorType.Activate, CherubWhoSaysHush, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CherubWhoShutsTheHymnal, DefaultTrap);
        AddExecutor(ExecutorType.Activate, InFullSpate, InFullSpateEffect);
        AddExecutor(ExecutorType.Activate, Dogcart);
        AddExecutor(ExecutorType.Activate, WeepwaterVale, WeepwaterValeEffect);
        AddExecutor(ExecutorType.Activate, Wellspring, WellspringEffect);
        AddExecutor(ExecutorType.Activate, BrimmingMere, BrimmingMereEffect);
        AddExecutor(ExecutorType.Activate, SparkThatFetchesItsFriends, SparkThatFetchesItsFriendsEffect);
        AddExecutor(ExecutorType.SpSummon, LadyWhoShutsTheMoor, LadyWhoShutsTheMoorSpSummonFirst);
        AddExecutor(ExecutorType.Activate, AngelWithARake, RakeOrBroomEffect);
        AddExecutor(ExecutorType.Activate, CherubWhoGivesTheNote, CherubWhoGivesTheNoteEffect);
        AddExecutor(ExecutorType.Activate, Trickle, TrickleEffect);
        AddExecutor(ExecutorType.Activate, SuddenShower, SuddenShowerEffect);
        AddExecutor(ExecutorType.Activate, ChiefMourner, ChiefMournerEffect);
        AddExecutor(ExecutorType.Summon, CherubWhoGivesTheNote, CherubWhoGivesTheNoteSummon);
        AddExecutor(ExecutorType.Summon, Trickle, RecordNormalSummon);
        AddExecutor(ExecutorType.Summon, ChiefMourner, RecordNormalSummon);
        AddExecutor(ExecutorType.Activate, AngelWithABarrow, AngelWithABarrowEffect);
        AddExecutor(ExecutorType.Activate, AngelWithASpade, AngelWithASpadeEffect);
        AddExecutor(ExecutorType.Activate, TinOwl, TinOwlEffect);
        AddExecutor(ExecutorType.Activate, WickerDragon, WickerDragonEffect);
        AddExecutor(ExecutorType.Activate, CherubFallenOffTheFont, CherubFallenOffTheFontEffect);
        AddExecutor(ExecutorType.Activate, WetBlanket, WetBlanketEffect);
        AddExecutor(ExecutorType.Activate, DrippingEaves, () => !AllActivated());
        AddExecutor(ExecutorType.Activate, AngelWithABroom, RakeOrBroomEffect);
        AddExecutor(ExecutorType.Activate, StrawBeast, () => Bot.Deck.Count > 0);
        AddExecutor(ExecutorType.Summon, CherubWhoGivesTheNote, () => !HoldsCounterCherub);
        AddExecutor(ExecutorType.SpSummon, EelThatGuardsTheDrowned, EelThatGuardsTheDrownedSpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, SparkThatFetchesItsFriends, SparkThatFetchesItsFriendsSpSummon);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, DameOfTheGorseHuntSpSummon);
        AddExecutor(ExecutorType.SpSummon, Dogcart, RecordSpecialSummon);
        AddExecutor(ExecutorType.SpSummon, EelThatGuardsTheDrowned, EelThatGuardsTheDrownedSpSummon);
        AddExecutor(ExecutorType.Activate, Courier, CourierEffect);
        AddExecutor(ExecutorType.SpSummon, Courier, CourierSpSummon);
        AddExecutor(ExecutorType.SpSummon, LadyWhoShutsTheMoor, LadyWhoShutsTheMoorSpSummon);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, BadDreamOfHoovesEffect);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, BadDreamOfHoovesSpSummon);
        AddExecutor(ExecutorType.Activate, CrossroadsConstable, CrossroadsConstableEffect);
        AddExecutor(ExecutorType.SpSummon, CrossroadsConstable, CrossroadsConstableSpSummon);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, DameOfTheGorseHuntSpSummonLater);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, () => HasActive(SparkThatFetchesItsFriends));
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
