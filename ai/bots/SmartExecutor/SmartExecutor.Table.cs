using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    /// <summary>Less than this is not worth a card.</summary>
    private const int ClearDamage = 500;

    /// <summary>The rows that have a stock condition. The bot's general scoring leaves these cards to them.</summary>
    private readonly HashSet<(int Code, ExecutorType Type)> staples = [];

    private void RegisterTable()
    {
        staples.UnionWith(Executors.Where(row => row.CardId >= 1).Select(row => (row.CardId, row.Type)));
        RegisterRuleLayer();
        RegisterStaples();
        AddExecutor(ExecutorType.Activate, ActivateGate);
        AddExecutor(ExecutorType.SpSummon, SpSummonGate);
        AddExecutor(ExecutorType.SummonOrSet, SummonGate);
        AddExecutor(ExecutorType.MonsterSet, MonsterSetGate);
        AddExecutor(ExecutorType.Repos, ReposGate);
        AddExecutor(ExecutorType.SpellSet, SpellSetGate);
    }

    private void RegisterStaples()
    {
        Staple(ExecutorType.Activate, DefaultCard5318639, _CardId.GustOverTheTor);
        Staple(ExecutorType.Activate, DefaultCard8267140, _CardId.TollOfTheNorthWind);
        Staple(ExecutorType.Activate, DefaultCard5133471, _CardId.CrowsErrand);
        Staple(ExecutorType.Activate, () => DefaultCard14087893() || ChoosesGuard(reachesSet: false), _CardId.SentHomeByLantern);
        Staple(ExecutorType.Activate, () => DefaultCard94192409() || ChoosesGuard(reachesSet: true), _CardId.PeatTakesTheCareless);
        Staple(ExecutorType.Activate, () => StandsRevived && DefaultCard97077563(), _CardId.ANameAcrossTheHeather);
        Staple(ExecutorType.Activate, DefaultCard73915051, _CardId.ARowOfScarecrows);
        Staple(ExecutorType.Activate, DefaultCard23434538, _CardId.MothAtTheWindow);
        Staple(ExecutorType.Activate, DefaultCard14558127, _CardId.WrenBehindTheChimney);
        Staple(ExecutorType.Activate, DefaultCard59438930, _CardId.WillOTheDitch);
        Staple(ExecutorType.Activate, DefaultCard73642296, _CardId.MournerAtTheGate);
        Staple(ExecutorType.Activate, DefaultCard97268402, _CardId.ShyListener);
        Staple(ExecutorType.Activate, DefaultCard24224830, _CardId.StruckFromTheParishBook);
        Staple(ExecutorType.Activate, DefaultCard10045474, _CardId.AFingerOnTheLips);
        Staple(ExecutorType.Activate, DefaultCard78474168, _CardId.ChalkCircle);
        Staple(ExecutorType.Activate, DefaultCard41420027, _CardId.TheLastWord);
        Staple(ExecutorType.Activate, DefaultCard84749824, _CardId.IronFordVerdict);
        Staple(ExecutorType.Activate, DefaultCard40605147, _CardId.TheQuietBell);
        Staple(ExecutorType.Activate, DefaultCard53582587, _CardId.TheBeckBurstsItsBanks);
        Staple(ExecutorType.Activate, DefaultCard19613556, _CardId.BarnLiftingSquall);
        Staple(ExecutorType.Activate, DefaultCard18144506First, _CardId.HighWindOnWashingDay);
        Staple(ExecutorType.Activate, () => DefaultCard26412047() || WantsGuardGone, _CardId.TroubleAtTheFord);
        Staple(ExecutorType.Activate, () => DefaultCard53129443() && Bot.GetMonsterCount() <= Enemy.GetMonsterCount(), _CardId.NightWithoutStars);
        Staple(ExecutorType.Activate, () => DefaultCard12580477() || IsWalledOff || Outlook.Battle().WinsUnopposed || WallsAreNoHelp || HasSpareForWalls,
            _CardId.TheSkySplits);
        Staple(ExecutorType.Activate, () => DefaultCard97169186() || WantsGuardGone, _CardId.LooseScree);
        Staple(ExecutorType.Activate, DefaultCard35261759, _CardId.WellOfForgetting);
        Staple(ExecutorType.Activate, DefaultCard1475311, _CardId.BargainAfterDusk);
        Staple(ExecutorType.Activate, DefaultCard83326048, _CardId.OneOfFiveDoors);
        Staple(ExecutorType.Activate, ChangesHills, _CardId.TheHillsChangePlaces);
        Staple(ExecutorType.SpSummon, SummonsGargantar, Gargantars);
        Staple(ExecutorType.SpSummon, DefaultCard46772449Summon, _CardId.HollowVigilBailiff);
        Staple(ExecutorType.Activate, DefaultCard46772449Effect, _CardId.HollowVigilBailiff);
        Staple(ExecutorType.Summon, DefaultAeonwardSummon,
            _CardId.AeonwardNonaHourOfOwls, _CardId.AeonwardDecimaHourOfEmbers, _CardId.AeonwardMortaHourOfFrost, _CardId.AeonwardWickHourOfCandles,
            _CardId.AeonwardLoamHourOfRoots, _CardId.AeonwardGloamHourOfCrows, _CardId.AeonwardTarnHourOfStillWater, _CardId.AeonwardScaldHourOfKettles,
            _CardId.AeonwardSkirlHourOfGates, _CardId.AeonwardLastHourBeforeBread);
    }

    /// <summary>No monster of the bot gets past the opponent's, and without those they would all strike.</summary>
    private bool IsWalledOff => Outlook.IsAttackAhead && Enemy.GetMonsterCount() > 0 && Util.GetBestAttack(Bot) is var best
        && Enemy.GetMonsters().TrueForAll(card => card.GetDefensePower() >= best || (card.IsDefense() && card.IsMonsterInvincible()));

    /// <summary>The opponent's monsters that attack past others would win the duel in his turn.</summary>
    private bool WallsAreNoHelp => !Outlook.KeepsPeace(Bot)
        && Enemy.GetMonsters().Where(card => card.IsSeen() && texts.PassesMonsters(card, Enemy)).Sum(card => card.Attack) >= Bot.LifePoints;

    /// <summary>
    /// The opponent's monsters only take the attacks, turn after turn, while the player's hand is full, or one of them stands through all: a card against them
    /// costs nothing.
    /// </summary>
    private bool HasSpareForWalls => (Bot.Hand.Count >= RuleNumbers.HandLimit || Outlook.IsHeldUp)
        && Outlook.Battle().Damage >= ClearDamage
        && Enemy.GetMonsters() is { Count: > 0 } walls && walls.TrueForAll(card => card.IsDefense());

    /// <summary>
    /// The opponent's only monster can be removed, and the attackers behind it would get past no other way, or win. A full hand spares the card without that.
    /// </summary>
    private bool WantsGuardGone => HasSpareForWalls || Outlook.LastGuard() != null || (IsWalledOff && Enemy.GetMonsterCount() == 1);

    /// <summary>Chooses a monster that is in the way, if the attacks behind it win the duel, or if the card can be spared.</summary>
    private bool ChoosesGuard(bool reachesSet) => (Outlook.LastGuard() != null || HasSpareForWalls)
        && Choose(Enemy.GetMonsters().Find(card => (reachesSet || card.IsFaceup()) && !card.IsShouldNotBeTarget()));

    /// <summary>The strongest fallen monster would not be beaten this turn when it comes back upright, or has to stop an attack.</summary>
    private bool StandsRevived => Duel.Player == 0 || Duel.Phase >= DuelPhase.Main2 || Outlook.EnemyHasLethal()
        || Bot.GetGraveyardMonsters().Exists(card => card.IsCanRevive() && card.Attack >= BoardEvaluator.BestEnemyAttack(Enemy));

    private void Staple(ExecutorType type, Func<bool> condition, params ReadOnlySpan<int> codes)
    {
        foreach (var code in codes)
        {
            staples.Add((code, type));
            AddExecutor(type, code, () => !Outlook.WouldAnswerItself(Card, isChained: CurrentTiming >= 0) && condition());
        }
    }

    private bool IsStaple(ClientCard card, ExecutorType type) => staples.Contains((card.Id, type)) || staples.Contains((card.Alias, type));

    /// <summary>Says who decides about the card in place of the general scoring.</summary>
    private string? Reservation(Move move)
    {
        var (staple, action) = move.Kind switch
        {
            MoveKind.Activate => (ExecutorType.Activate, RuleAction.Activate),
            MoveKind.Summon => (ExecutorType.Summon, RuleAction.Summon),
            MoveKind.SpecialSummon => (ExecutorType.SpSummon, RuleAction.SpSummon),
            _ => ((ExecutorType?)null, RuleAction.Set),
        };
        return staple is { } type && IsStaple(move.Card, type) ? "staple" : ReservedByCombo(move.Card.Id, action) ? "reserved" : null;
    }

    private bool SpellSetGate()
    {
        if (Outlook.ObjectionTo(new Move(MoveKind.SetSpell, Card)) != null || !DefaultSpellSet()) return false;
        MarkAnswered();
        Explain("set " + Card.Label());
        Journal?.Set(Card, "DefaultSpellSet");
        return true;
    }
}
