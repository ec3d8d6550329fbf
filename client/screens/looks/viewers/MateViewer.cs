using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>The screen that shows one companion at a time, to be moved, turned, zoomed and tapped.</summary>
public sealed partial class MateViewer : Servant
{
    private const float MusicVolume = 0.5f;

    private int requestedCode, requests;

    /// <summary>The companion on show; null while one loads.</summary>
    public Mate? mate { get; private set; }

    /// <summary>Null while the screen is hidden.</summary>
    public MateStage? Stage { get; private set; }

    public bool IsLoading => requestedCode != 0 && mate is null;

    public override int Depth => 1;

    private MateViewerUI View => GetUI<MateViewerUI>()!;

    /// <inheritdoc cref="GuestSounds"/>
    [Contract] public static void PlayStarfoldSe(string name) => Game.GuestSounds.Play(name);

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        Stage = Game.container_2D.AddView("looks/MateStage").Get<MateStage>();
        base.ApplyShowArrangement(preDepth);
        AudioManager.PlayBGM("BGM_OUT_TUTORIAL_2", MusicVolume);
        UserInput.SetMoveRepeatSpeed(2);
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        base.ApplyHideArrangement(nextDepth);
        RemoveMate();
        Stage?.Node.Destroy();
        Stage = null;
        AudioManager.ResetSESource();
        Sounds.PlaySE("SE_MENU_CANCEL");
        AudioManager.PlayMenuBGM();
        UserInput.SetMoveRepeatSpeed(1);
    }

    /// <summary>Shows a companion in place of the present one. A load that ends after a newer request, or after the screen was left, is dropped.</summary>
    public void ViewMate(int code)
    {
        if (code == requestedCode) return;
        RemoveMate();
        requestedCode = code;
        LoadMateAsync(code, requests).Forget();
    }

    public void Tap() => Act(Mate.MateAction.Tap);

    private void RemoveMate()
    {
        if (mate.Alive()) mate.Node.Destroy();
        (mate, requestedCode, drag) = (null, 0, null);
        requests++;
    }

    private async Task LoadMateAsync(int code, int request)
    {
        if (await TryLoadAsync(code, request) is not { } loaded) return;
        if (request != requests || !Stage.Alive())
        {
            loaded.Node.Destroy();
            return;
        }
        mate = loaded;
        Tools.ChangeLayer(mate.Node, GameLayers.Overlay2D);
        mate.parent = Stage.Turntable;
        mate.Node.Active = true;
        Stage.ResetPose();
        Act(Mate.MateAction.Entry);
    }

    private async Task<Mate?> TryLoadAsync(int code, int request)
    {
        try
        {
            return await ABLoader.LoadMateAsync(code);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"The companion {code} cannot be loaded", failure);
            if (request != requests) return null;
            requestedCode = 0;
            Notify.Warn(Loc.Text("This companion could not be loaded."));
            return null;
        }
    }

    private void Act(Mate.MateAction action)
    {
        if (!mate.Alive()) return;
        mate.Play(action);
        mate.ActiveCamera(action, mate.Node.Layer);
    }
}
