using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>
/// Changes the scene between the menus and the table, behind the curtain. That is also the time to free memory, since nobody sees
/// a frame come late. It runs in real time, like the curtain itself.
/// </summary>
internal static class StageCurtain
{
    private const float Seconds = 0.4f, PauseSeconds = 0.3f;

    private static Program Game => Program.instance;

    /// <summary>Closes before a duel. The opponent of a played one stays in sight: the curtain shows both duelists.</summary>
    public static async Task CloseOnMenus(DuelSession session)
    {
        if (TcpHelper.HasRoom || session.Setup.inPuzzle)
        {
            session.Cast.Build(); // a duel that somebody leaves before it begins has only its end
            session.Cast.BeginLoad();
            if (session.Setup is { condition: KelCore.Condition.Duel, isTag: false, inPuzzle: false })
                Game.ui_.UIBlackIn(Seconds, "duel/hud/SeatedDuelists")?.Get<SeatedDuelists>()!.Seat(session.Cast);
        }
        await Close(session.Token);
        Game.UnloadUnusedAssets(beforeDuel: true);
    }

    public static Task Close(CancellationToken token)
    {
        Game.ui_.UIBlackIn(Seconds);
        AudioManager.StopBGM(); // it is silent before the curtain is closed
        return Frame.DelayReal(Seconds, token);
    }

    /// <summary>
    /// Opens once the table was drawn twice. The first frame uploads its pictures and the second keeps what stands still, which can take longer than the
    /// curtain is in sight.
    /// </summary>
    public static async Task OpenOnTable(CancellationToken token)
    {
        var ui = Game.ui_;
        Game.camera_?.ShiftTo3D();
        ui.HideExitButton(0);
        ui.HideLine(0);
        ui.HideBlackBack(0);
        ui.ShowFPSLeft();
        AudioManager.StopBGM(); // a screen may have begun its own while it left
        await Frame.Next(token);
        await Frame.Next(token);
        if (ui.Cover?.Get<SeatedDuelists>() is { } seated && Game.kelcore.GetUI<KelCoreUI>() is { } hud) seated.GoTo(hud.NearPlate, hud.FarPlate);
        await Open(token);
    }

    public static async Task OpenOnMenus(CancellationToken token)
    {
        Game.TimeScale = 1;
        AudioManager.ResetSESource();
        Game.camera_?.ShiftTo2D();
        Game.UnloadUnusedAssets();
        await Frame.DelayReal(PauseSeconds, token);
        await Open(token);
        Game.LoadMenuPictures();
        Game.ui_.ShowFPSRight();
        AudioManager.PlayMenuBGM(changes: true);
    }

    private static Task Open(CancellationToken token)
    {
        Game.ui_.UIBlackOut(Seconds);
        return Frame.DelayReal(Seconds, token);
    }
}
