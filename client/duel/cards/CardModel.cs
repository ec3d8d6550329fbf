using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>The nested nodes of a card on the table: root, "CardPlane", "Pivot", "Offset", "Turn", "CardModel".</summary>
public sealed class CardModel : ElementObjectManager
{
    public Transform Plane => field ??= GetElement("CardPlane")!.Transform;

    public Transform Pivot => field ??= GetElement("Pivot")!.Transform;

    public Transform Offset => field ??= GetElement("Offset")!.Transform;

    public Transform Turn => field ??= GetElement("Turn")!.Transform;

    public MeshRenderer Body => field ??= GetElement<MeshRenderer>("CardModel")!;

    /// <summary>Builds a model outside every tree. If the template is unusable the card is invisible, but can still be moved.</summary>
    public static CardModel Make()
    {
        var node = DuelEffects.Make("DuelCardModel");
        if (node.Get<CardModel>() is { } model) return model;
        model = node.Add<CardModel>();
        foreach (var label in (ReadOnlySpan<string>)["CardPlane", "Pivot", "Offset", "Turn", "CardModel", "Ghost"])
        {
            node = new Node(label, node) { Label = label };
            model.serializedElements = [.. model.serializedElements, node.Get<ElementObject>()!];
        }
        model.GetElement("CardModel")!.Add<MeshRenderer>();
        node.Add<MeshRenderer>();
        return model;
    }

    /// <summary>Takes a pose at once, and undoes whatever an animation has left.</summary>
    public void Set(CardPose pose)
    {
        (Transform.Position, Transform.Angles) = (pose.Position, Vector3.Zero);
        (Plane.Position, Plane.Angles, Plane.Scale) = (Vector3.Zero, pose.Plane, Vector3.One);
        (Pivot.Position, Pivot.Angles, Pivot.Scale) = (pose.Pivot, Vector3.Zero, pose.Scale);
        (Offset.Position, Offset.Angles) = (pose.Lift, pose.Fan);
        (Turn.Position, Turn.Angles) = (Vector3.Zero, pose.Turn);
    }

    /// <summary>Moves every node to a pose.</summary>
    public Sequence MoveTo(CardPose pose, double seconds, Ease ease = Ease.OutQuad) =>
        TurnTo(pose, seconds, ease).Join(Transform.MoveTo(pose.Position, seconds).Eased(ease));

    /// <summary>Moves every node but the root to a pose.</summary>
    public Sequence TurnTo(CardPose pose, double seconds, Ease ease = Ease.OutQuad)
    {
        var all = new Sequence().For(Node);
        ReadOnlySpan<Tween> steps =
        [
            Plane.TurnTo(pose.Plane, seconds), Pivot.MoveTo(pose.Pivot, seconds), Pivot.ScaleTo(pose.Scale, seconds),
            Offset.MoveTo(pose.Lift, seconds), Offset.TurnTo(pose.Fan, seconds), Turn.TurnTo(pose.Turn, seconds),
        ];
        foreach (var step in steps) all.Join(step.Eased(ease));
        return all;
    }
}
