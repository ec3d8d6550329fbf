using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Stages what a resolving link does: its negation, or its row of scenes/cardEffects.xml.</summary>
public sealed class CardEffectScenes(DuelSession session)
{
    private const float LingerSeconds = 2;
    private const double FlightSeconds = 0.7;

    /// <summary>The cards whose negation was shown when their link began to resolve, ahead of the engine's message.</summary>
    private readonly HashSet<GameCard> shownDisabled = [];

    private Cue? nextNegation, nextMove;

    /// <summary>A row has asked to show the next move, with <see cref="ShowMove"/>.</summary>
    public bool StagesNextMove => nextMove is not null;

    private List<CardEffectRow> Rows => field ??= SceneTable.Load("cardEffects").CardEffects;

    private DuelState State => session.State;

    private CardTable Table => session.Table;

    public Task ShowResolvingLink()
    {
        var number = State.chainSolvingIndex;
        var (card, code, _, _) = State.Chain[number - 1];
        if (card.data.Id != code || State.IsNegated(number)) return Task.CompletedTask;
        if (session.Queue.CurrentChainDisabled(number) || card.negated || card.Disabled) return ShowDisabled(card);
        var row = Rows.Find(row => row.Codes.Contains(code)) ?? Rows.Find(row => row.Codes.Contains(card.data.GetOriginalID()));
        if (row is null || !session.Setup.IsOn(ModeOptions.Effect) || AnchorOf(row, card, number) is not { } anchor) return Task.CompletedTask;
        var cue = new Cue(row, card.p.InMyControl());
        if (row.When == CardEffectRow.Moment.Now) return Play(cue, card, anchor);
        if (row.When == CardEffectRow.Moment.NextMove) nextMove = cue;
        else nextNegation = cue;
        return Task.CompletedTask;
    }

    /// <summary>Shows the negation of a card's effect, once in a chain.</summary>
    public Task ShowDisabled(GameCard card) => shownDisabled.Add(card) ? ShowNegation(card) : Task.CompletedTask;

    public Task ShowNegation(GameCard card)
    {
        if (nextNegation is not { } cue) return Table.ViewOf(card).AnimationNegate();
        nextNegation = null;
        Sounds.PlaySE(cue.Sound);
        var addition = DuelEffects.Make(cue.Effect, session.Stage.Root);
        addition.Destroy(LingerSeconds);
        return Table.ViewOf(card).AnimationNegate(addition, cue.Row.ExtraHold);
    }

    /// <summary>Presents the moving card in a scene, from which it flies to its place.</summary>
    public async Task ShowMove(CardMove move)
    {
        var cue = nextMove!;
        nextMove = null;
        Sounds.PlaySE(cue.Sound);
        using var scene = new PlayingScene(session, cue.Effect);
        scene.ShowCards([move.Card.data.Id > 0 ? move.Card.data.Id : session.Queue.GetNextConfirmedCardCode()]);
        var start = scene.Node.GetInChildren<SceneCard>().Select(PlayingScene.PositionBehind).ToList();
        await scene.WaitAsync();
        scene.Dispose();
        await (start.Count > 0 ? Table.ViewOf(move.Card).FlyFrom(start[0], FlightSeconds) : Table.MoveAsync(move));
    }

    /// <summary>Drops what still waits for a move or a negation, since it must not hit a card of a later chain.</summary>
    public void EndChain()
    {
        (nextNegation, nextMove) = (null, null);
        shownDisabled.Clear();
    }

    /// <summary>The card at which a row plays, or null if the row's condition fails. A row for the whole table gets the link's own card.</summary>
    private GameCard? AnchorOf(CardEffectRow row, GameCard card, int number)
    {
        var below = number > 1 ? State.Chain[number - 2].Card : null;
        return row.At switch
        {
            CardEffectRow.Anchor.Card => WithModel(card),
            CardEffectRow.Anchor.Target => WithModel(card.effectTarget),
            CardEffectRow.Anchor.LinkBelow => below,
            CardEffectRow.Anchor.LinkBelowOnField => below is { p.IsOnField: true } ? below : null,
            _ => card,
        };

        static GameCard? WithModel(GameCard? card) => card is not null && CardGeometry.ThisLocationShouldHaveModel(card.p) ? card : null;
    }

    private async Task Play(Cue cue, GameCard card, GameCard anchor)
    {
        var row = cue.Row;
        Sounds.PlaySE(cue.Sound);
        using var scene = new PlayingScene(session, cue.Effect);
        if (row.At != CardEffectRow.Anchor.Table) scene.Node.Transform.Position = Table.PositionOf(anchor.p);
        if (row.Turns && !cue.IsOwn) scene.Node.Transform.Angles = new(0, 180, 0);
        foreach (var copy in scene.Node.GetInChildren<SceneCard>()) copy.Show(anchor.GetValidData().Id);
        if (row.ShakeAt > 0) Tween.Wait(row.ShakeAt).For(scene.Node).OnComplete(() => Table.Cameras.ShakeCamera(heavy: true));
        if (card.setOverTurn) MarkColumn(row, card.p);
        await scene.WaitAsync();
    }

    private void MarkColumn(CardEffectRow row, GPS place)
    {
        foreach (var zone in session.Controls.Places.Where(zone => zone.InTheSameLine(place)))
        {
            if (row.ColumnEffect is { } effect) Table.PlayEffect(effect, zone.Center, LingerSeconds);
            if (row.ColumnMark is null) continue;
            var mark = DuelEffects.Make(row.ColumnMark, session.Stage.Root);
            mark.Transform.Position = zone.Center;
            session.Stage.KeepForTurn(mark);
        }
    }

    /// <summary>A row, and whose card it plays for.</summary>
    private sealed record Cue(CardEffectRow Row, bool IsOwn)
    {
        public string Effect => (IsOwn ? null : Row.FarEffect) ?? Row.Effect;

        public string Sound => (IsOwn ? null : Row.FarSound) ?? Row.Sound;
    }
}
