using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.Rules;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Plays the scene of a summon with materials, and hands over to the real card.</summary>
public sealed class TimelineHelper(DuelSession session)
{
    private const double MissingLabelTime = 3.5, CutinLoadTimeout = 1;
    private const float Pause = 0.1f, PauseWithCutin = 1;

    /// <summary>The link markers clockwise from the top, as the link scene numbers them.</summary>
    private static readonly int[] Markers = [0x80, 0x100, 0x20, 0x04, 0x02, 0x01, 0x08, 0x40];

    private List<SummonRow> Rows => field ??= SceneTable.Load("summons").Summons;

    /// <summary>Whether this arrival in a monster zone is a summon with the materials that have just left, and such scenes are on.</summary>
    public bool HasScene(CardMove move) =>
        move.To.IsReason(MoveReason.SpSummon) && session.Setup.IsOn(ModeOptions.Summon) && session.State.materialCards.Count > 0
        && DuelState.TypeMatchReason(move.Card.data.Type, session.State.MaterialReason);

    /// <summary>Ends when the card has landed. A click skips to the strike.</summary>
    public async Task PlaySummonTimelineAsync(CardMove move, IReadOnlyList<GameCard> materials)
    {
        var card = move.Card.data;
        var loading = LoadCutin(card.Id);
        using var scene = new PlayingScene(session, SceneOf(card));
        if (scene.Part("DummyCard")?.Get<SceneCard>() is not { } dummyCard)
        {
            await session.Table.MoveAsync(move);
            return;
        }
        dummyCard.Show(card.Id);
        Dress(scene, move, materials);
        var (position, startCard) = (PlayingScene.PositionBehind(dummyCard), LabelTime(scene, "StartCard"));
        await Gather(scene);
        var hasCutin = loading is { IsCompletedSuccessfully: true };
        var cutin = hasCutin ? CutinViewer.Play(card.Id, move.To.controller, session.Token) : Task.CompletedTask;
        await scene.WaitAsync(startCard);
        var landing = session.Table.ViewOf(move.Card).StartCardSequence(position, CardPose.FacingCamera, hasCutin ? PauseWithCutin : Pause);
        await scene.WaitAsync();
        scene.Dispose();
        await Task.WhenAll(landing, cutin);
    }

    /// <summary>Plays the monster's cut-in before a summon without a scene. One that is slow to load is left out this time.</summary>
    public async Task PlayCutinAsync(CardMove move)
    {
        if (!move.To.IsFaceUp || LoadCutin(move.Card.data.Id) is not { } loading) return;
        var deadline = Frame.Clock.Time + CutinLoadTimeout;
        await Frame.Until(() => loading.IsCompleted || Frame.Clock.Time > deadline, session.Token);
        if (loading.IsCompletedSuccessfully) await CutinViewer.Play(move.Card.data.Id, move.To.controller, session.Token);
    }

    /// <summary>The part of a synchro monster's level that its tuners bring.</summary>
    public static int GetTunerLevel(Card monster, IReadOnlyList<GameCard> materials)
    {
        var (first, second) = SumSelection.GetSelectLevelSum(materials);
        var isSelected = first == monster.Level || second == monster.Level; // else the values are left from another question
        var selected = materials.Where(card => isSelected && card.data.HasType(CardType.Tuner))
            .Sum(card => first == monster.Level ? card.levelForSelect_1 : card.levelForSelect_2);
        if (selected != 0) return selected;
        var printed = materials.Select(card => card.GetValidData()).Where(data => data.HasType(CardType.Tuner)).Sum(data => data.Level);
        return printed != 0 || materials.Count == 0 ? printed : materials[0].GetValidData().Level;
    }

    /// <summary>Null for a card without a cut-in. A failure is logged.</summary>
    private static Task? LoadCutin(int code)
    {
        var loading = CutinViewer.CutinExist(code) ? CutinViewer.CacheCutin(code) : null;
        loading?.Forget();
        return loading;
    }

    private static double LabelTime(PlayingScene scene, string label) => scene.Director.TimeOf(label) ?? MissingLabelTime;

    private static void Dress(PlayingScene scene, CardMove move, IReadOnlyList<GameCard> materials)
    {
        var card = move.Card.data;
        scene.ShowCards([.. materials.Select(material => material.GetValidData().Id)]);
        scene.Part(move.To.InMyControl() ? "Far" : "Near")?.Active = false;
        foreach (var (index, marker) in Markers.Index()) scene.Part($"Marker{index}")?.Active = (card.LinkMarker & marker) != 0;
        if (scene.Part("Levels")?.Get<SpaceText>() is not { } levels) return;
        var tuners = GetTunerLevel(card, materials);
        levels.Text = tuners > 0 && tuners < card.Level ? $"{tuners} + {card.Level - tuners} = {card.Level}" : $"{card.Level}";
    }

    private string SceneOf(Card card)
    {
        var spell = session.State.chainSolvingCard?.GetValidData().GetOriginalID() ?? 0;
        return (Rows.Find(row => card.HasType(row.Type) && (row.Spells.Count == 0 || row.Spells.Contains(spell))) ?? Rows[^1]).Scene;
    }

    private async Task Gather(PlayingScene scene)
    {
        var strike = LabelTime(scene, "StrongSummon");
        await Frame.Next(session.Token);
        await Frame.While(() => scene.IsPlaying && scene.Director.Time < strike && !UserInput.WasSkipPressed, session.Token);
        if (!scene.IsPlaying || scene.Director.Time >= strike) return;
        AudioManager.ResetSESource();
        scene.Director.Time = strike;
    }
}
