namespace Corvane3;

/// <summary>The layers that cameras tell apart.</summary>
public static class GameLayers
{
    public const string TwoD = "2D", Overlay3D = "DuelOverlay3D", OverlayEffect3D = "DuelOverlayEffect3D",
        Overlay2D = "DuelOverlay2D", OverlayEffect2D = "DuelOverlayEffect2D", Map = "WorldMap";
}
