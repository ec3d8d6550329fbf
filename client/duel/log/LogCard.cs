using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A small card picture in the log, lying as the card did. A click shows its description.</summary>
public sealed class LogCard : Component, IFlat
{
    private const float TurnedScale = 0.8f;

    private int code;
    private GPS? place;

    public CardRawImageHandler Face { get; set; } = null!;

    public Node FaceDownMark { get; set; } = null!;

    public void Show(int cardCode, GPS? at)
    {
        (code, place) = (cardCode, at);
        if (code > 0) Face.SetCard(code);
        else Face.SetSleeve(at?.controller ?? 0);
        FaceDownMark.Active = code > 0 && at is { IsFaceDown: true, location: not CardLocation.Hand };
        if (at is not { location: CardLocation.MonsterZone } zone || !zone.InPosition(CardPosition.Defence)) return;
        (Face.Transform.Angles, Face.Transform.Scale) = (new Vector3(0, 0, 90), new Vector3(TurnedScale));
    }

    public void OnClick()
    {
        if (code > 0) Node.GetInParents<KelCoreUI>()!.CardDescription.Show(code, place);
    }
}
