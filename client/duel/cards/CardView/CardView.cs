using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>
/// Shows one card on the table. It has a model while the card is in a hand or a zone, or is being animated. The state runs ahead of
/// the picture, so the view keeps the place that it shows itself; one animation runs at a time, and always ends in that place's pose.
/// </summary>
public sealed partial class CardView(CardTable table, GameCard card)
{
    private CardModel? parts;
    private CardFace? face;
    private Sequence? animation;

    /// <summary>The place where the card is shown, or to which it is moving.</summary>
    private GPS shown = card.p;

    public GameCard Card => card;

    /// <summary>The root of the model; null while there is none.</summary>
    public Node? model => parts?.Node;

    /// <summary>The code of the face that the model bears; 0 for none.</summary>
    public int ShownCode => face?.Code ?? 0;

    public bool inAnimation => animation is not null;

    /// <summary>Where the card is now, in world space; for a card without a model, where its pile is.</summary>
    public Vector3 Position => parts?.Transform.Position ?? table.PositionOf(card.p);

    /// <summary>Whether the picture has caught up with the state, apart from the order in a hand or pile.</summary>
    private bool IsCurrent => shown.controller == card.p.controller && shown.location == card.p.location
        && (!shown.IsOnField || (shown.sequence == card.p.sequence && shown.position == card.p.position));

    private CardPose RestPose
    {
        get
        {
            if (IsCurrent) shown = shown with { sequence = card.p.sequence };
            return PoseAt(shown);
        }
    }

    /// <summary>Puts the card where the state says. One that is animated is left alone: its animation ends there.</summary>
    internal void Settle()
    {
        foreach (var stale in markers.FindAll(marker => !card.chains.Contains(marker.Number))) RemoveChain(stale.Number);
        if (inAnimation && IsCurrent) return;
        shown = card.p;
        Interrupt();
        Rest();
    }

    /// <summary>Follows the state in all that needs no move: face, label, highlights and the hand's fan.</summary>
    internal void Step()
    {
        if (parts is null) return;
        face!.SetFace(card.data.Id);
        RefreshHighlight();
        if (inAnimation || !IsCurrent) return;
        RefreshLooks();
        if (shown.InLocation(CardLocation.Hand)) StepHand();
    }

    internal void Dispose()
    {
        shown = default;
        Interrupt();
        RemoveAllChain();
        DestroyModel();
    }

    /// <param name="moving">How many cards are on their way to this pile.</param>
    private CardPose PoseAt(GPS place, int moving = 0)
    {
        var position = table.PositionOf(place, moving);
        if (place.InLocation(CardLocation.Deck | CardLocation.Extra)) position.Y = HeightInPile(place);
        var pose = CardPose.At(place, card.data.Id, position);
        return place.InLocation(CardLocation.Hand) && place.InMyControl() ? pose with { Scale = new(table.HandScale, 1, table.HandScale) } : pose;
    }

    private static float HeightInPile(GPS place) => PileView.HeightOf(place.sequence + 1) + 0.1f;

    /// <summary>
    /// Plays an animation in place of the running one. However it ends, the card comes to rest and <paramref name="release"/> runs once.
    /// </summary>
    private Task Animate(Action<Sequence, CardModel> build, Action? release = null)
    {
        Interrupt();
        var sequence = animation = new Sequence().For(table.Node);
        sequence.OnComplete(Finish).OnKill(Finish);
        var ended = sequence.Ended;
        try
        {
            build(sequence, EnsureModel());
        }
        catch
        {
            sequence.Kill();
            throw;
        }
        return ended;

        void Finish()
        {
            animation = null;
            if (table.Alive()) Rest();
            release?.Invoke();
        }
    }

    /// <summary>Puts the card where it belongs before it is animated in place, since a card of a pile may have moved unseen.</summary>
    private void CatchUp()
    {
        Interrupt();
        if (!IsCurrent) Settle();
    }

    private void Interrupt()
    {
        animation?.Kill();
        easing?.Kill();
        handPose = null;
    }

    private void Rest()
    {
        if (card.IsTemporary || card.IsDisposed || !CardGeometry.ThisLocationShouldHaveModel(shown))
        {
            DestroyModel();
            return;
        }
        var resting = EnsureModel();
        resting.Node.Active = true;
        resting.Set(RestPose);
        resting.Body.CastsShadow = !shown.InLocation(CardLocation.Hand);
        if (IsCurrent) RefreshLooks();
    }

    private CardModel EnsureModel()
    {
        if (parts is null)
        {
            parts = CardModel.Make();
            parts.Body.Node.GetOrAdd<GameCardMono>().View = this;
            face = new CardFace(parts, table.Edge);
            parts.Set(RestPose);
            parts.Node.SetParent(table.Node);
        }
        face!.SetSleeve(TextureManager.SleeveOf(shown.controller));
        face.SetFace(card.data.Id);
        return parts;
    }

    private void DestroyModel()
    {
        NotClickThis();
        if (parts.Alive())
        {
            parts.Node.Active = false;
            parts.Node.Destroy();
        }
        parts = null;
        face = null;
        label = null;
        closeup = null;
        (highlight, selectedMark, setMark) = (default, default, default);
    }

    /// <summary>An effect that moves with the card, flips with it, and is drawn by the same camera.</summary>
    private Node Attach(string effect, Transform holder, float seconds = 0)
    {
        var node = DuelEffects.Make(effect);
        node.SetLayerOfAll(holder.Node.Layer);
        node.SetParent(holder.Node);
        if (seconds > 0) node.Destroy(seconds);
        return node;
    }
}
