using System.Numerics;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.Utility;

/// <summary>The members of <see cref="Tools"/> that work on scene nodes. A subtree includes its root and inactive nodes. Main thread only.</summary>
public static class SceneTools
{
    private static readonly string[] TopCardLabels = ["CardModel01_back", "CardModel02_back", "CardModel03_back", "CardModel04_back"];

    extension(Tools)
    {
        public static void ChangeLayer(Node root, string layer, bool setAllChildrenActivate = false) =>
            Tools.ChangeLayer(root, Layers.Number(layer), setAllChildrenActivate);

        public static void ChangeLayer(Node root, int layer, bool setAllChildrenActivate = false)
        {
            if (setAllChildrenActivate)
                foreach (var node in root.Subtree().ToList()) node.Active = true;
            root.SetLayerOfAll(layer);
        }

        [Contract] public static void ChangeSortingLayer(Node root, string sortingLayer)
        {
            foreach (var renderer in root.GetInChildren<SpaceRenderer>(inactive: true)) renderer.SortingLayer = sortingLayer;
        }

        /// <summary>Sets the render queue of all meshes below a node. Each gets its own copy of its materials, so other users of them are unaffected.</summary>
        [Contract] public static void ChangeMaterialRenderQueue(Node root, int queue)
        {
            foreach (var renderer in root.GetInChildren<MeshRenderer>(inactive: true))
                for (var part = 0; part < Math.Max(1, renderer.Materials.Count); part++)
                    renderer.OwnMaterial(part).Queue = queue;
        }

        /// <summary>Fires the trigger on every animator of an active node that has it.</summary>
        public static void PlayAnimation(Node? container, string? trigger)
        {
            if (!container.Alive() || string.IsNullOrEmpty(trigger)) return;
            foreach (var animator in container.GetInChildren<Animator>())
                if (animator.Node.ActiveInTree && animator.HasTrigger(trigger)) animator.SetTrigger(trigger);
        }

        /// <summary>Plays the particle systems at and below every node whose name contains the text, ignoring case.</summary>
        [Contract] public static void PlayParticle(Node? container, string namePart)
        {
            if (!container.Alive()) return;
            var matches = container.Subtree().Where(node => node.Name.Contains(namePart, StringComparison.OrdinalIgnoreCase));
            foreach (var system in matches.SelectMany(node => node.GetInChildren<ParticleSystem>(inactive: true))) system.Play();
        }

        public static void SetAnimatorTimescale(Node container, float timeScale)
        {
            foreach (var animator in container.GetInChildren<Animator>(inactive: true)) animator.Speed = timeScale;
        }

        public static void SetParticleSystemSimulationSpeed(Node container, float speed)
        {
            foreach (var system in container.GetInChildren<ParticleSystem>(inactive: true)) system.SimulationSpeed = speed;
        }

        public static void SetPlayableDirectorUnscaledGameTime(Node container)
        {
            foreach (var director in container.GetInChildren<Director>(inactive: true)) director.Clock = TimeKind.Real;
        }

        /// <summary>The director of the last direct child that has one. Destroys the children that have none.</summary>
        [Contract] public static Director? GetPlayableDirectorInChildren(Node container)
        {
            Director? last = null;
            foreach (var child in container.Children.ToList())
            {
                if (child.Get<Director>() is { } director) last = director;
                else child.Destroy();
            }
            return last;
        }

        /// <summary>Skips null and destroyed nodes; the first wins a tie. So do the next two.</summary>
        public static Node? GetHighestY(IEnumerable<Node?>? nodes) => Existing(nodes).MaxBy(node => node.Transform.WorldPosition.Y);

        [Contract] public static Node? GetLowestY(IEnumerable<Node?>? nodes) => Existing(nodes).MinBy(node => node.Transform.WorldPosition.Y);

        [Contract] public static Node? GetNearest(Node reference, IEnumerable<Node?>? nodes) =>
            Existing(nodes).MinBy(node => Vector3.DistanceSquared(node.Transform.WorldPosition, reference.Transform.WorldPosition));

        /// <summary>The world position of a pile's top card, or of the pile itself if it has no card models.</summary>
        [Contract] public static Vector3 GetDeckModelTopPosition(ElementObjectManager pile)
        {
            var cards = TopCardLabels.Select(label => pile.GetNestedElement("CardShuffleTop/" + label));
            return (Tools.GetHighestY(cards) ?? pile.Node).Transform.WorldPosition;
        }

        public static float GetScreenAspectRatio() => Program.instance.Screen.Size.X / Program.instance.Screen.Size.Y;

        [Contract] public static bool IsAspectRatioWidescreen() => Tools.GetScreenAspectRatio() >= 1.77f;
    }

    private static IEnumerable<Node> Existing(IEnumerable<Node?>? nodes) => nodes?.OfType<Node>().Where(node => node.Alive()) ?? [];
}
