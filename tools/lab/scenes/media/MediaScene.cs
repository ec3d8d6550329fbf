/*
 * Starts a program with cameras and sound, then shows background 1 and begins caching duel
 * bundles; the Add calls come first, as the camera and audio objects are initialized right after
 * them.
 */
using Corvane3.Engine.Sound;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Backgrounds, music and effects, to be changed while they are seen and heard.</summary>
public sealed class MediaScene : ILabScene
{
    public string Name => "media";

    public void Start(LabStage stage)
    {
        WallScene.OpenData();
        var program = new Program(stage.Tree, stage.Input, stage.Views) { Desktop = stage.Desktop };
        program.AddCameras();
        // A headless desktop gets the silent device, so such a run opens no audio hardware.
        program.AddSound(new SoundOutput(stage.Loop, stage.Desktop is HeadlessDesktop ? new NoSoundDevice() : new SdlSoundDevice()).Mixer);
        program.camera_!.Initialize();
        program.audio_!.Initialize();
        program.background_!.Change(1);
        ABLoader.CacheAetherfallOutDuelBundles().Forget();
        stage.Views.Make("lab/media", program.ui_.Node);
    }
}
