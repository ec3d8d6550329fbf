/*
 * Scales a sprite to what a camera sees at the sprite's depth. Enabling hides the sprite for two
 * frames, then Setup stores the camera of the node's layer and calls Apply. That measures the view
 * and hands its size to the second Apply, which sets the scale and remembers the size it was made
 * for.
 */
using System.Numerics;
using Corvane3;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace LumoSystem.Effect;

/// <summary>Makes a sprite as large as what its camera sees there, in one of several ways.</summary>
public sealed class SpriteScaler : Component
{
    private bool isApplied;
    private Vector2 appliedScreenSize;

    public enum FitMode
    {
        None,
        FitWidth,
        FitHeight,
        FitWidthMaintainAspectRatio,
        FitHeightMaintainAspectRatio,
        FitWidthHeight,

        /// <summary>Covers the whole view.</summary>
        FitHighestResolutionMaintainAspectRatio,

        /// <summary>Stays inside of the view.</summary>
        FitLowestResolutionMaintainAspectRatio,
    }

    public bool applyOnUpdate { get; set; }

    public FitMode fitMode { get; set; }

    public Vector3 offsetScale { get; set; }

    /// <summary>A size in world units in place of the fitted one.</summary>
    public bool useDirectSizeSetting { get; set; }

    public Vector2 directSizeSetting { get; set; }

    /// <summary>Moves to the middle of the view, too, and turns to the camera.</summary>
    public bool changePosition { get; set; }

    /// <summary>Counts as so far away, wherever it is.</summary>
    public bool useFixedDepth { get; set; }

    public float fixedDepth { get; set; }

    public bool scaleYtoZ { get; set; }

    /// <summary>The sprite to scale; that of the node when nothing is said.</summary>
    public SpriteRenderer? targetSprite { get; set; }

    [NotCopied]
    public Camera? viewCamera { get; set; }

    public void Setup(Camera camera)
    {
        viewCamera = camera;
        Apply();
    }

    public void Reapply()
    {
        // Apply compares only view sizes, so a new fit mode, offset or sprite in an unchanged view
        // takes effect through here.
        isApplied = false;
        Apply();
    }

    public void Apply()
    {
        if (viewCamera is not { } camera) return;
        var forward = Vector3.Transform(Vector3.UnitZ, camera.Transform.WorldRotation);
        // Depth runs along the camera's forward axis: a sprite 10 ahead and 3 to the side counts
        // as 10 away.
        var depth = useFixedDepth ? fixedDepth : Vector3.Dot(Transform.WorldPosition - camera.Transform.WorldPosition, forward);
        if (changePosition)
        {
            // The move keeps the depth just measured, so doing this every frame does not make the
            // sprite drift.
            Transform.WorldPosition = camera.Transform.WorldPosition + forward * depth;
            Transform.WorldRotation = camera.Transform.WorldRotation;
        }
        var view = camera.SizeAt(depth);
        Apply(view.X, view.Y);
    }

    public void Apply(float viewWidth, float viewHeight)
    {
        var view = new Vector2(viewWidth, viewHeight);
        if (isApplied && view == appliedScreenSize) return;
        targetSprite ??= Node.Get<SpriteRenderer>();
        // Leaves isApplied false when there is no sprite yet, so that a later call tries again.
        if (targetSprite is not { Sprite: { } sprite } renderer) return;
        // Without a size of its own, 100 pixels are one unit: 512 by 256 pixels become 5.12 by
        // 2.56.
        var size = renderer.Size ?? new Vector2(sprite.Width, sprite.Height) / 100;
        var scale = (useDirectSizeSetting ? directSizeSetting : Fit(size, view)) / size;
        // The offset adds to the factor, not to the size: a factor of 4 and an offset of 0.1 give
        // 4.1.
        scale += new Vector2(offsetScale.X, offsetScale.Y);
        // With scaleYtoZ, Z takes the finished Y factor, and offsetScale.Z is not used.
        Transform.Scale = new Vector3(scale, scaleYtoZ ? scale.Y : 1 + offsetScale.Z);
        (isApplied, appliedScreenSize) = (true, view);
    }

    protected override void OnEnabled() => Appear().Forget();

    protected override void OnFrame()
    {
        if (applyOnUpdate) Apply();
    }

    private Vector2 Fit(Vector2 size, Vector2 view)
    {
        // A sprite of 4 by 2 in a view of 16 by 9 has the factors 4 and 4.5. The larger covers the
        // view with 18 by 9, the smaller stays inside with 16 by 8.
        var (wide, high) = (view.X / size.X, view.Y / size.Y);
        return fitMode switch
        {
            FitMode.FitWidth => size with { X = view.X },
            FitMode.FitHeight => size with { Y = view.Y },
            FitMode.FitWidthMaintainAspectRatio => size * wide,
            FitMode.FitHeightMaintainAspectRatio => size * high,
            FitMode.FitWidthHeight => view,
            FitMode.FitHighestResolutionMaintainAspectRatio => size * MathF.Max(wide, high),
            FitMode.FitLowestResolutionMaintainAspectRatio => size * MathF.Min(wide, high),
            _ => size,
        };
    }

    /// <summary>Hides the sprite until it has its size.</summary>
    private async Task Appear()
    {
        targetSprite ??= Node.Get<SpriteRenderer>();
        if (targetSprite is not { } renderer) return;
        renderer.Enabled = false;
        await Frame.Next(Destroyed, this);
        await Frame.Next(Destroyed, this);
        renderer.Enabled = true;
        // Runs in the same step as the showing above, so no frame is awaited between them.
        if (Program.Current?.camera_ is { } cameras) Setup(cameras.CameraOf(Node.Layer));
    }
}
