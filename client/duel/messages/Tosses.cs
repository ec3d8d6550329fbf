using System.Numerics;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.Media.Looks;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>Throws coins and dice over the middle of the table, in the color of the side that throws.</summary>
internal sealed class Tosses(DuelSession session, int side)
{
    private const int MaxShown = 6;
    private const float ThrowHeight = 26, RestHeight = 12;

    private static readonly Kind Coin = new(Spacing: 16, FlightTime: 2, Seconds: 3, HalfTurns: 10);
    private static readonly Kind Die = new(Spacing: 10, FlightTime: 0.6f, Seconds: 2, HalfTurns: 4);

    /// <summary>Shows coin tosses. 0 is tails, any other result heads.</summary>
    public Task ShowCoins(ReadOnlySpan<byte> results)
    {
        AudioManager.PlaySE("SE_COIN_THROW");
        var count = Math.Min(results.Length, MaxShown);
        for (var i = 0; i < count; i++)
        {
            var isHeads = results[i] != 0;
            Throw("DuelCoinToss", Coin, i, count, turnsLeft => isHeads == (turnsLeft % 2 == 0) ? TossSprites.Heads : TossSprites.Tails, () =>
            {
                AudioManager.PlaySE(isHeads ? "SE_COIN_DECIDE" : "SE_COIN_DECIDE_02");
                TellCoin(isHeads);
            });
        }
        return session.Delay(Coin.Seconds);
    }

    public Task ShowDice(ReadOnlySpan<byte> results)
    {
        AudioManager.PlaySE("SE_DICE_ROLL");
        var count = Math.Min(results.Length, MaxShown);
        for (var i = 0; i < count; i++)
        {
            var result = results[i];
            Throw("DuelDice", Die, i, count, turnsLeft => TossSprites.DieFace(result + turnsLeft), () => AudioManager.PlaySE("SE_DICE_DECIDE"));
        }
        return session.Delay(Die.Seconds);
    }

    internal static void TellCoin(bool isHeads) => MessageManager.Cast(Loc.Text(isHeads ? "Heads" : "Tails"), wanted: true);

    /// <summary>Throws a coin or die. The piece is flat: it tumbles by narrowing to a line, and shows another face each time it widens.</summary>
    private void Throw(string template, Kind kind, int index, int count, Func<int, Engine.Drawing.Sprite> faceAt, Action landed)
    {
        var rest = new Vector3(kind.Spacing * (index - (count - 1) / 2f), RestHeight, -4);
        var piece = session.Table.PlayEffect(template + (side == 0 ? "" : "En"), rest, kind.Seconds);
        var face = piece.Get<ElementObjectManager>()?.GetElement<SpriteRenderer>("Face");
        Tween.Between(0f, 1f, kind.FlightTime, progress =>
        {
            var turnsLeft = (1 - progress) * kind.HalfTurns;
            piece.Transform.Position = rest + new Vector3(0, ThrowHeight * 4 * progress * (1 - progress), 0);
            piece.Transform.Scale = new Vector3(1, 1, Math.Max(0.05f, MathF.Abs(MathF.Cos(turnsLeft * MathF.PI))));
            face?.Sprite = faceAt((int)MathF.Round(turnsLeft));
        }).Eased(Ease.Linear).For(piece).OnComplete(landed);
    }

    private sealed record Kind(float Spacing, float FlightTime, float Seconds, int HalfTurns);
}
