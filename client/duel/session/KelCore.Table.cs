using Corvane3.Duel;
using Corvane3.Loop;
using Kestrel.Duel;
using Kestrel.Duel.Recipe;

namespace Corvane3.UI;

/// <content>Opens and closes the table of a showing, and connects its stage, cards and overlay.</content>
public sealed partial class KelCore
{
    /// <summary>Raised when stage and cards are built, still behind the curtain. No message has been processed yet.</summary>
    public event Action<DuelSession>? TableBuilt;

    public static DuelBGManager DuelBGManager => Game.kelcore.Session.Stage;

    private KelCoreUI Hud => GetUI<KelCoreUI>()!;

    public override void ApplyShowArrangement(int preDepth)
    {
        Game.ui_.Raise(Node);
        Hud.Node.Active = true;
        Hud.Show(cover: false);
        Hud.Conceal();
        OpenTable(Session).Forget();
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        GreenBackgroundOff();
        Hud.CloseHint();
        Session.Stage.ExitDuelAsync(whileCovered: Hud.ShutDown).Forget();
    }

    private async Task OpenTable(DuelSession session)
    {
        var stage = session.Stage;
        stage.Built += () => Connect(session);
        stage.Revealed += Hud.Reveal;
        stage.Revealed += RecipeBoardSnapshot.WarmForDuel;
        try
        {
            await stage.LoadAssetsAsync();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error("The duel table cannot be built", failure);
            Notify.Warn(Loc.Text("The duel table could not be set up: [?]", failure.Message));
            if (!session.IsOver) OnExit();
            return;
        }
        Hud.Menu.Active = true; // a server that never starts the duel keeps nobody here
        await session.ProcessMessage();
    }

    private void Connect(DuelSession session)
    {
        var stage = session.Stage;
        TextureManager.SleeveOf = static side => DuelBGManager.Sides.ElementAtOrDefault(side)?.Sleeve;
        session.Table = CardTable.Create(stage.Root, session, Game.camera_!);
        session.Table.PilePassed += stage.PlayGraveEffect;
        session.Table.Revealed += view =>
        {
            if (Setup.IsOn(ModeOptions.AutoInfo)) Hud.CardDescription.Show(view.Card);
        };
        session.Table.ShowsDetails = () => Hud.bgDetailShowing;
        session.Table.ShowsLabels = () => !Hud.Result.Node.Active; // they would stick out behind the panel
        session.ClockPaused += stage.PauseTime;
        session.ClockStarted += stage.SetTimeLimit;
        Hud.Guide.Changed += side => stage.SetPlayableGuide(side == DuelGuide.Side.Me);
        var log = new LogMessage(session, Hud.DuelLog.AddLog, Hud.AvatarOf);
        session.Dispatcher.Listeners.AddRange([log, new VoiceMessage(session, Hud), new CharacterChat(session, Hud)]);
        var duel = new DuelMessage(session, Hud);
        session.Dispatcher.duel = duel;
        session.Jumped += duel.CatchUp;
        session.Controls = PromptControls.Create(session, Hud);
        (session.Table.Glows, session.Table.KeepsEffect) = (session.Controls.Advice.Recommends, session.Controls.Advice.IsWaste);
        session.Dispatcher.prompts = new PromptMessage(session, Hud, session.Controls);
        Hud.CardDescription.Rehearse();
        Hud.ShowPlayersAhead(isSeen: Setup.NeedVoice || Game.ui_.Cover?.Get<SeatedDuelists>() is not null); // they speak before the decks lie there
        TableBuilt?.Invoke(session);
    }
}
