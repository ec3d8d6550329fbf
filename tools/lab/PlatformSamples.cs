/*
 * Fills a local platform with samples that need no picture files, because Landscape paints each
 * image from a seed. Fill stores the news pictures, publishes the news that points at them, puts
 * the deck into the cloud, and leaves behind a handler that paints avatars as accounts appear.
 */
using Corvane3.Net;
using Corvane3.StandIn;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Gives a stand-in platform something to show: news, a shared deck, and an avatar for every account.</summary>
internal static class PlatformSamples
{
    private static readonly (string English, string Chinese)[] Headlines =
    [
        ("The winter season opens on the high moor", "冬季赛在高沼地开幕"),
        ("A new lantern oil list takes effect", "新的灯油卡表开始生效"),
        ("The ferry cup: sign up by Friday", "渡口杯：周五前报名"),
    ];

    private static readonly OnlineDeck.OnlineDeckData SharedDeck = new()
    {
        deckId = "sample", deckName = "Three Old Friends", deckContributor = "Wren", deckLike = 12, isPublic = true,
        deckCoverCard1 = 200140, deckCoverCard2 = 200180, deckCoverCard3 = 200260, deckZdk = "#main\n200140\n200180\n200260\n#extra\n!side\n",
    };

    public static void Fill(StandInPlatform platform)
    {
        // Has to be subscribed before the first sign-in, since an account created earlier would
        // get no avatar from it.
        platform.Accounts.Created += user => platform.Files[StandInAccounts.AvatarPath(user)] = Landscape(512, 512, user.Id);
        for (var i = 0; i < Headlines.Length; i++) platform.Files[$"/news/{i}.png"] = Landscape(608, 332, i + 3);
        var news = new QuillnetNews { EnglishUS = Items(line => line.English), ChineseCN = Items(line => line.Chinese) };
        platform.Publish("/apps.json", Json.Compact(new[] { new QuillnetApp { id = "zephyro", news = news } }));
        platform.Cloud.Put(SharedDeck, DateTime.UtcNow);

        // Both languages share pictures and links. The index must match the one used when the
        // pictures were stored, or the addresses lead nowhere.
        News[] Items(Func<(string English, string Chinese), string> title) =>
            [.. Headlines.Select((line, i) => new News { title = title(line), image = $"{platform.Address}/news/{i}.png", url = $"https://news.example/{i}" })];
    }

    /// <summary>A moon over two hills, in a hue of its own for each seed.</summary>
    private static byte[] Landscape(int width, int height, int seed)
    {
        // 67 and 360 share no divisor, so 360 successive seeds give different hues. The news
        // pictures use seeds 3 to 5, hence 201, 268 and 335.
        var hue = seed * 67 % 360;
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Clear(SKColor.FromHsl(hue, 45, 42));
        // Later discs cover earlier ones, so the darkest hill must come last to stand in front.
        Disc(0.68f, 0.32f, 0.1f, lightness: 88);
        Disc(0.2f, 1.5f, 0.6f, lightness: 26);
        Disc(0.9f, 1.7f, 0.65f, lightness: 16);
        using var image = surface.Snapshot();
        using var png = image.Encode();
        return png.ToArray();

        void Disc(float x, float y, float radius, float lightness)
        {
            using var paint = new SKPaint { Color = SKColor.FromHsl(hue, 45, lightness), IsAntialias = true };
            // Positions and radii are shares of the picture's size. A small radius gives a true
            // circle, measured by the width; one above 0.5 becomes a hill whose height follows the
            // picture's. At 608 by 332 the first hill is centered at 498, below the edge, and
            // reaches up 298.8, so its top lies at 199.2.
            surface.Canvas.DrawOval(x * width, y * height, radius * width, radius > 0.5f ? radius * 1.5f * height : radius * width, paint);
        }
    }
}
