/*
 * Makes an instance of the clip's template when the clip starts, turns its parent towards a camera
 * on each frame for certain templates, and hides or destroys the instance when the clip stops. The
 * parent is kept between plays and looked up again only when it is no longer alive.
 */
using Corvane3;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.UI;

namespace Birchen;

/// <summary>Plays an <see cref="ActiveObjectPlayableAsset"/>: makes, places and removes its instance.</summary>
internal sealed class ActiveObjectPlayableBehaviour(Director director, ActiveObjectPlayableAsset asset) : ClipPlayer
{
    private const string FacesCameraMark = "04766_01J_dattack_01", RelayMark = "relay_";

    private Node? instance, parent;

    private static Program Game => Program.instance;

    private string PrefabName => Path.GetFileNameWithoutExtension(asset.m_prefab);

    protected override void OnStart()
    {
        // Reached when a full-lifespan instance was only hidden at the last stop: it is shown
        // again and nothing new is made.
        if (instance.Alive())
        {
            instance.Active = true;
            return;
        }
        if (!parent.Alive()) parent = FindParent();
        instance = Game.Assets.Scene.Make(asset.m_prefab, parent);
        if (Game.currentServant is MateViewer) instance.SetLayerOfAll(GameLayers.Overlay2D);
    }

    protected override void OnFrame(double time)
    {
        if (!parent.Alive() || !PrefabName.Contains(FacesCameraMark, StringComparison.Ordinal) || Game.camera_ is not { } cameras) return;
        var camera = Game.currentServant is { Depth: Servant.DuelDepth } ? cameras.cameraMain : cameras.cameraDuelOverlay2D;
        // The parent is turned, not the instance, so whatever else hangs below it turns too.
        parent.Transform.LookAt(camera.Transform.WorldPosition);
    }

    protected override void OnStop()
    {
        if (!instance.Alive()) return;
        // Both kinds are hidden; only those without a full lifespan are also destroyed and
        // forgotten, so the next start makes a new one.
        instance.Active = false;
        if (asset.m_isFullLifespan) return;
        instance.Destroy();
        instance = null;
    }

    private Node FindParent()
    {
        var controller = director.Node.GetInParents<TimelineController>()?.Node ?? director.Node;
        // For relay > A > B the result is B, for relay > A it is A. A relay without children fails
        // the pattern, and the search goes on below.
        if ((At(asset.m_relayObject) ?? controller.Subtree().FirstOrDefault(IsRelay)) is { Children: [var first, ..] })
            return first.Children is [var inner, ..] ? inner : first;
        var rig = controller.Parent ?? controller;
        // Of several nodes with the name the last one wins; without a match the rig itself serves,
        // so there is always a parent.
        return At(asset.m_parentObject) ?? rig.Subtree().LastOrDefault(node => node.Name.Equals(asset.m_name, StringComparison.OrdinalIgnoreCase)) ?? rig;
    }

    private Node? At(string path) => path.Length > 0 ? director.Node.FindPath(path) : null;

    private bool IsRelay(Node node) =>
        node.Name.Contains(RelayMark, StringComparison.OrdinalIgnoreCase) && node.Name.Contains(PrefabName, StringComparison.OrdinalIgnoreCase);
}
