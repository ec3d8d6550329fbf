using System.Numerics;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoGame.Bg;
using LumoSystem.ElementSystem;
using LumoSystem.Timeline;

namespace Corvane3.Duel;

/// <summary>Loads the effect of a change of form and plays a label on it, by whichever means the effect has.</summary>
internal static class SwapEffects
{
    private const float Lifetime = 5;
    private const int MixerFrames = 3;

    /// <summary>False if nothing was played.</summary>
    public static async Task<bool> SpawnAsync(string path, Node place, string label, CancellationToken token)
    {
        var effect = await SideLoader.Try(path, () => LoadAsync(path));
        token.ThrowIfCancellationRequested();
        if (effect is null) return false;
        effect.SetParent(place);
        (effect.Transform.Position, effect.Transform.WorldRotation) = (Vector3.Zero, Quaternion.Identity);
        effect.Destroy(Lifetime);
        return await PlayLabelAsync(effect, label, token);
    }

    public static async Task<bool> PlayLabelAsync(Node effect, string label, CancellationToken token)
    {
        if (label.Length == 0) return false;
        var directors = All<Director>(effect);
        var played = All<Animator>(effect).Count(animator => TryPlay(animator, label)) + directors.Count(director => TryPlay(director, label));
        if (played > 0 || TryPlayObjects(effect, label) || await TryPlayControllersAsync(effect, label, token)) return true;
        if (directors is not [var only]) return false;
        only.Play(0);
        return true;
    }

    /// <summary>A folder holds several objects: the one with the most means to play a label is taken.</summary>
    private static async Task<Node?> LoadAsync(string path)
    {
        var files = Program.instance.Assets.FilesIn(path);
        if (files.Count == 0) return await ABLoader.LoadFromFileAsync(path, instantiate: true);
        var name = Path.GetFileName(path);
        Node?[] templates =
        [
            files.Contains(name) ? await ABLoader.LoadFromFileAsync($"{path}/{name}") : null,
            await ABLoader.LoadFromFolderAsync<Director>(path, cache: false, instantiate: false),
            await ABLoader.LoadFromFolderAsync<ParticleSystem>(path, cache: false, instantiate: false),
        ];
        return templates.OfType<Node>().MaxBy(Score)?.Clone();
    }

    private static int Score(Node node) =>
        100 * All<LabeledPlayableController>(node).Count + 60 * All<BgAvatarChangeEffect>(node).Count + 20 * All<Director>(node).Count
        + 8 * All<Animator>(node).Count + 4 * All<ElementObject>(node).Count + 2 * All<ParticleSystem>(node).Count;

    private static bool TryPlay(Animator animator, string label)
    {
        if (animator.Controller is not { } controller) return false;
        if (controller.Triggers.Count(trigger => Same(trigger, label) && animator.SetTrigger(trigger)) > 0) return true;
        if (Enumerable.Range(0, animator.LayerCount).Count(layer => animator.HasState(label, layer) && animator.Play(label, layer)) > 0) return true;
        return controller.Clips.FirstOrDefault(clip => Same(clip.Name, label)) is { } found && animator.Play(found.Name, 0);
    }

    private static bool TryPlay(Director director, string label)
    {
        var isNamed = new[] { director.Timeline?.Name, director.Node.Name }.Any(name => name?.Contains(label, StringComparison.OrdinalIgnoreCase) == true);
        var clip = director.Timeline?.Tracks.SelectMany(track => track.Clips).FirstOrDefault(clip => Same(clip.DisplayName, label));
        if (!isNamed && clip is null) return false;
        director.Play(isNamed ? 0 : clip!.Start);
        return true;
    }

    private static bool TryPlayObjects(Node effect, string label)
    {
        var targets = effect.Subtree().Where(node => Same(node.Label, label) || node.Components.Any(part => Same(LabelOf(part), label))).ToList();
        targets.ForEach(Restart);
        return targets.Count > 0;
    }

    private static string? LabelOf(Component part) => part.GetType().GetProperty("label")?.GetValue(part) as string;

    /// <summary>A controller gets its mixer only when its timeline has run.</summary>
    private static async Task<bool> TryPlayControllersAsync(Node effect, string label, CancellationToken token)
    {
        var controllers = All<LabeledPlayableController>(effect);
        if (controllers.Count == 0) return false;
        foreach (var director in All<Director>(effect)) director.Play();
        for (var frame = 0; frame < MixerFrames && Bound() is null; frame++) await Frame.Next(token);
        Bound()?.PlayLabel(label, null);
        return Bound() is not null;

        LabeledPlayableController? Bound() => controllers.Find(controller => controller.loopMixerBehaviour is not null);
    }

    private static void Restart(Node target)
    {
        target.Active = true;
        foreach (var particles in All<ParticleSystem>(target))
        {
            particles.Node.Active = true;
            particles.Clear();
            particles.Play();
        }
        foreach (var animator in All<Animator>(target))
        {
            animator.Node.Active = true;
            animator.Restart();
        }
        foreach (var director in All<Director>(target))
        {
            director.Node.Active = true;
            director.Play(0);
        }
    }

    private static List<T> All<T>(Node root) where T : class => [.. root.GetInChildren<T>(inactive: true)];

    private static bool Same(string? name, string label) => string.Equals(name, label, StringComparison.OrdinalIgnoreCase);
}
