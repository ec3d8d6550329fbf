using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Which card asks, and what for: a player who has not followed the duel has to understand the question.</content>
public sealed partial class PromptMessage
{
    private const int SelectToDiscard = 501, SelectToAdd = 506, SelectToSummon = 509, SelectToControl = 520, SelectToAttack = 549;

    /// <summary>The system texts for what is rather done to the opponent's cards: from destroying them to negating their effects.</summary>
    private static readonly int[] HarmfulTexts = [502, 503, 504, 505, 507, 520, 573];

    /// <summary>The system texts for monsters that are given for another: as a Tribute, or as Link Material.</summary>
    private static readonly int[] GivenTexts = [500, 531, 533];

    /// <summary>The system texts for a selection that leave open what becomes of the cards.</summary>
    private static readonly int[] VagueTexts = [514, 515, 516, 517, 522, 523, 524, 525, 529, 530, 550, 551, 555, 556, 560, 568, 574];

    /// <summary>The card whose effect, summon or attack goes on; null when the rules themselves ask.</summary>
    private GameCard? Asker => State.Saver ?? State.Applied ?? State.ActingLink?.Card ?? controls.Commanded;

    private string SelectionQuestion => QuestionOf(State.ES_selectHint, isVague: State.ES_selectHint.Length == 0 || IsAskedFor(VagueTexts));

    /// <summary>Who chooses among their own monsters for a change of control gives one away.</summary>
    private string SelectionQuestionFor(List<GameCard> cards) =>
        IsAskedFor(SelectToControl) && cards.TrueForAll(card => card.p.controller == Session.Dispatcher.PromptController)
            ? QuestionOf(Loc.Text("Select what to hand over"))
            : SelectionQuestion;

    /// <summary>Whether one of these system texts says what the cards are chosen for.</summary>
    private bool IsAskedFor(params int[] texts) =>
        State is { ES_selectHint.Length: > 0, Es_selectMSGHintType: HintKind.Select } && texts.Contains(State.Es_selectMSGHintData);

    /// <summary>The strongest monster that falls comes first, then what is face-down, then the weakest of those that stand.</summary>
    private int RankOfTarget(GameCard target)
    {
        var strength = target.Resistance;
        return target.p.IsFaceDown ? 0 : strength < controls.Commanded?.data.Attack ? -strength - 1 : strength;
    }

    /// <summary>The weakest of one's own monsters is given first.</summary>
    private static int RankOfGiven(GameCard card) => card.p.InMyControl() ? card.data.Attack : -card.data.Attack;

    /// <summary>Puts the asking card in front, and shows it in the panel.</summary>
    private string QuestionOf(string question, bool isVague = false)
    {
        if (Asker is not { data: { Id: > 0, Name: { } name } } card)
        {
            var isHandLimit = State is { duelPhase: DuelPhase.End, Chain.Count: 0 } && question == StringHelper.GetUnsafe(SelectToDiscard);
            return isHandLimit ? Loc.Text("Your hand is too large: {0}", question) : question;
        }
        hud.CardDescription.Show(card);
        if (isVague) question = ChoicePurpose.In(TextOf(card)) ?? ChainLink.NameOf(State.ActingLink?.Description ?? 0) ?? question;
        return question.Length > 0 ? Loc.Text("{0}: {1}", name, question) : name;
    }

    private string TextOf(GameCard card) =>
        State.InPendulumZone(card) ? card.data.GetPendulumDescription(false) : card.data.GetMonsterDescription(false);
}
