using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>The marker over a card that tells which link of the chain it is.</summary>
public sealed class DuelChainSpot : ElementObjectManager
{
    private const double Seconds = 0.2;

    public int Number { get; private set; }

    private Transform Disc => GetElement("Number")!.Transform;

    /// <param name="frame">The pose of the card to put a frame around; null for a card in a pile.</param>
    /// <param name="earlier">How many markers are already there: this one stands beside them.</param>
    public void Play(int number, Vector3 position, CardPose? frame, int earlier)
    {
        Number = number;
        Transform.Position = position;
        GetElement<SpaceText>("Digits")!.Text = $"{number}";
        var wrap = GetElement("ChainWrapSet")!;
        wrap.Active = frame is not null;
        if (frame is { } pose) (wrap.Transform.Scale, wrap.Transform.Angles) = (pose.Scale, new(0, pose.Turn.Y, 0));
        Disc.Position += new Vector3(-3 * (earlier % 3), 0.1f * earlier, -3 * (earlier / 3)); // a longer row would reach under the card text
        Disc.Scale = new(2);
        Disc.ScaleTo(1, Seconds).Eased(Ease.OutBack);
    }

    public void OnChainResolveBegin()
    {
        var rays = GetElement("Resolving")!;
        if (rays.Active) return; // a second turn would be added to the first, which has no end
        rays.Active = true;
        rays.Transform.TurnBy(new(0, 0, 45), 1).Eased(Ease.Linear).Repeated(Tween.Forever);
        Tween.KillTarget(Disc);
        Disc.ScaleTo(1.2f, Seconds).Eased(Ease.OutBack);
    }

    /// <summary>Shrinks away and destroys itself.</summary>
    public void OnChainResolveEnd()
    {
        GetElement("ChainWrapSet")!.Active = false;
        Tween.KillTarget(Disc);
        Disc.ScaleTo(0, Seconds).Eased(Ease.InBack).OnComplete(() => Node.Destroy());
    }
}
