/*
 * Walks a list of records and adds a tween to the node for each one that describes a tween. Groups
 * are opened one level deep, and their prefix and suffix are passed down to GenerateTween. There
 * the record's CreateTween supplies the kind and its own values, and the launcher fills in the
 * settings common to them all.
 */
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>Turns records into tweens on its own node. They start to play at once.</summary>
public sealed class TweenLauncher : Component
{
    public List<TweenInfo> infoList { get; set; } = [];
    public bool generateTweensOnAwake { get; set; }

    /// <summary>Makes the tweens. Each call adds another set.</summary>
    public void GenerateTweens()
    {
        foreach (var info in infoList)
        {
            if (info is TweenGroupInfo group) GenerateGroup(group);
            else GenerateTween(info, "", "");
        }
    }

    public void GenerateTween(TweenInfo? record, string? prefix, string? suffix)
    {
        // Null, or a record that describes no single tween, is dropped without a warning.
        if (record is not TweenGenerateInfo info) return;
        if (info.CreateTween() is not { } tween)
        {
            Log.Warn($"[TweenLauncher] Unsupported TweenInfo type: {info.GetType().Name}");
            return;
        }
        (tween.label, tween.easing, tween.style) = (prefix + info.label + suffix, info.easing, info.style);
        (tween.duration, tween.startDelay, tween.ignoreTimeScale) = (info.duration, info.startDelay, info.ignoreTimeScale);
        // Added last, so the tween already has its label and timing when it joins the node.
        Node.Add(tween);
    }

    protected override void OnCreated()
    {
        if (generateTweensOnAwake) GenerateTweens();
    }

    private void GenerateGroup(TweenGroupInfo group)
    {
        foreach (var info in group.infoList)
        {
            if (info is TweenGroupInfo) Log.Warn($"[TweenLauncher] Nested TweenGroupInfo not supported: {info.name}");
            else GenerateTween(info, group.prefix, group.suffix);
        }
    }
}
