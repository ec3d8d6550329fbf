using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Media;
using Corvane3.UI;

namespace Corvane3;

public sealed partial class TextureContainer
{
    private readonly ConcurrentDictionary<(PadFamily, GamePadButton), Sprite> padSigns = [];

    /// <summary>The sign of a button on the pad that is in use; none without a pad.</summary>
    public Sprite? GetGamepadIcon(GamePadButton button) =>
        UserInput.gamepadType is var family && family == PadFamily.None
            ? null
            : padSigns.GetOrAdd((family, PadIcons.PressedFor(button)), static key => PadIcons.Make(key.Item1, key.Item2));

    /// <summary>Returns the sprites of a rank from back to front: ground, badge, and three marks, of which some are clear.</summary>
    public List<Sprite> GetRankSprites(int points)
    {
        var rank = RankBadge.Of(points);
        var tier = rank.TierOf(points);
        return [rank.Ground, rank.Sign, .. Enumerable.Range(1, 3).Select(mark => mark <= tier ? rank.Tier(mark) : typeNone)];
    }
}
