using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;

namespace Kestrel.Duel.Recipe;

/// <summary>Lets the material of a monster glow and rise while the pointer rests on the monster in the list, and dims the player's other cards.</summary>
public sealed class RecipeHighlighter
{
    /// <summary>Long enough to move on to the next monster without a flash.</summary>
    private const double ExitDebounce = 0.12;

    private readonly DuelSession session;
    private readonly Dictionary<CardView, RecipeGlowFx> glows = [];
    private readonly Dictionary<int, RecipeStatus> checkedInPrompt = [];
    private object? owner;
    private int transitionVersion;

    public RecipeHighlighter(DuelSession session)
    {
        this.session = session;
        session.Dispatcher.MessageArrived += package => NotifyCoreMessage(package.Id);
        session.PromptClosed += checkedInPrompt.Clear;
    }

    private bool InSelectionPrompt => session.currentMessage is >= GameMessage.SelectEffectYn and <= GameMessage.SelectUnselect;

    /// <summary>Checks a recipe. While a prompt is open the board stays as it is, so that one check is enough for all copies of a monster.</summary>
    public RecipeStatus Check(Recipe recipe)
    {
        if (checkedInPrompt.TryGetValue(recipe.cardId, out var known)) return known;
        var status = RecipeBoardSnapshot.Evaluate(recipe, session);
        if (session.IsPromptOpen) checkedInPrompt.Add(recipe.cardId, status);
        return status;
    }

    public void Show(object requester, Recipe recipe, RecipeStatus status)
    {
        if (!RecipeHints.Enabled || InSelectionPrompt)
        {
            Clear();
            return;
        }
        var material = status.matches.Values.SelectMany(cards => cards).Select(card => card.tag).ToHashSet();
        Apply(requester, recipe.kind, card => card.p.controller != 0 ? HintPose.None : material.Contains(card) ? HintPose.Material : HintPose.Dimmed);
    }

    public void Clear() => Apply(null, RecipeKind.None, _ => HintPose.None);

    public void ClearFor(object requester)
    {
        if (owner == requester) Clear();
    }

    public async Task ClearForDelayed(object requester)
    {
        if (owner != requester) return;
        var version = ++transitionVersion;
        await session.Delay(ExitDebounce);
        if (version == transitionVersion) Clear();
    }

    private void NotifyCoreMessage(GameMessage message)
    {
        var keepsBoard = message is GameMessage.Hint or GameMessage.Waiting or GameMessage.UpdateData or GameMessage.UpdateCard
            or GameMessage.SelectBattleCmd or GameMessage.SelectIdleCmd;
        if (owner is not null && !keepsBoard) Clear();
    }

    private void Apply(object? requester, RecipeKind kind, Func<GameCard, HintPose> hintOf)
    {
        (owner, transitionVersion) = (requester, transitionVersion + 1);
        foreach (var view in session.Table.Views) view.Hint = hintOf(view.Card);
        foreach (var (view, glow) in glows.Where(pair => pair.Key.Hint != HintPose.Material || pair.Value.Kind != kind).ToList())
        {
            glows.Remove(view);
            if (!glow.IsDestroyed) glow.Hide();
        }
        foreach (var view in session.Table.Views.Where(view => view is { Hint: HintPose.Material, model: not null } && !glows.ContainsKey(view)))
            glows.Add(view, RecipeGlowFx.Attach(view, kind));
    }
}
