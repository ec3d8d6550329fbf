/*
 * Ties a full-screen effect to one of four overlay cameras while it is enabled. After enabling, it
 * waits a frame, then Setup picks the camera, takes it with Use, moves the whole node tree to the
 * matching layer and places the camera. Disabling gives it back through Release; the field used
 * remembers which camera is held.
 */
using System.Numerics;
using Corvane3;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace LumoSystem.Effect;

/// <summary>
/// Shows an effect that fills the screen by the overlay camera that it asks for, and keeps that one on meanwhile. Belongs on the root of the effect.
/// </summary>
public sealed class ScreenEffect : Component
{
    private Camera? used;

    public enum ViewType { View2D, View3D }

    [Contract] public bool useCameraSetting { get; set; }

    /// <summary>Is seen as from the main camera.</summary>
    public bool useMainCameraSetting { get; set; }

    public Vector3 cameraPosition { get; set; }

    public Vector3 cameraAngle { get; set; }

    public ViewType cameraViewType { get; set; }

    /// <summary>Half of what the camera sees from top to bottom.</summary>
    public float camera2DSize { get; set; } = 5.4f;

    public bool overUI { get; set; }

    [Contract] public bool setupOnAwake { get; set; }

    private static CameraManager Cameras => Program.instance.camera_!;

    /// <summary>
    /// In 3D, an angle of zero takes the effect camera and any other angle the plain overlay one;
    /// overUI counts only in 2D.
    /// </summary>
    public Camera targetCamera => cameraViewType == ViewType.View3D
        ? cameraAngle.LengthSquared() < 1e-10f ? Cameras.cameraDuelOverlayEffect3D : Cameras.cameraDuelOverlay3D
        : overUI ? Cameras.cameraDuelOverlayEffect2D : Cameras.cameraDuelOverlay2D;

    public void Setup()
    {
        if (useMainCameraSetting)
        {
            (cameraViewType, overUI) = (ViewType.View3D, false);
            (cameraPosition, cameraAngle) = (CameraManager.mainCameraDefaultPosition, CameraManager.mainCameraDefaultAngle);
        }
        // Gives back the camera held so far, so that a repeated Setup leaves no Use without its
        // Release.
        Release();
        var camera = used = targetCamera;
        camera.Use();
        SetupLayer(camera == Cameras.cameraDuelOverlayEffect2D ? GameLayers.OverlayEffect2D
            : camera == Cameras.cameraDuelOverlay2D ? GameLayers.Overlay2D
            : camera == Cameras.cameraDuelOverlayEffect3D ? GameLayers.OverlayEffect3D : GameLayers.Overlay3D);
        SetupCamera(camera);
    }

    public void SetupLayer(string layer) => Node.SetLayerOfAll(layer);

    public void SetupCamera(Camera camera)
    {
        // While the overlay sticks, this camera keeps its pose, though it is still in use and the
        // layer is set.
        if (camera == Cameras.cameraDuelOverlay3D && CameraManager.overlaySticking) return;
        camera.Transform.Position = cameraPosition;
        camera.Transform.Angles = cameraAngle;
        // Height is the whole view: a size of 5.4 gives 10.8.
        if (camera.IsParallel) camera.Height = camera2DSize * 2;
    }

    protected override void OnEnabled()
    {
        if (Program.Current?.camera_ is not null) SetupNextFrame().Forget();
    }

    protected override void OnDisabled() => Release();

    private async Task SetupNextFrame()
    {
        // Properties set within this frame still count, and an effect disabled meanwhile takes no
        // camera.
        await Frame.Next(Destroyed, this);
        if (IsActive) Setup();
    }

    private void Release()
    {
        if (used.Alive()) used!.Release();
        used = null;
    }
}
