using System.Globalization;
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The materials of sleeves and profile frames, painted when somebody wants them. Any thread may ask.</summary>
internal static class MaterialBook
{
    /// <summary>None for an address of another kind.</summary>
    public static Material? Find(string address)
    {
        var slash = address.IndexOf('/');
        if (slash < 0 || !int.TryParse(address.AsSpan(slash + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var code)) return null;
        return address[..slash] switch
        {
            "sleeve" => Sleeve(code),
            "frame" => Frame(code),
            _ => null,
        };
    }

    private static Material Sleeve(int code)
    {
        var material = new Material("Picture", $"PMat{code}");
        material.Set(Material.Picture, Paint($"sleeve {code}", SleevePainter.Width, SleevePainter.Height, canvas => SleevePainter.Paint(canvas, Motif.Of(code))));
        return material;
    }

    private static Material Frame(int code)
    {
        var material = new Material("ProfileFrame", $"ProfileFrameMat{code}");
        material.Set("_ProfileFrameTex", Paint($"frame {code}", ProfileFramePainter.Size, ProfileFramePainter.Size, canvas => ProfileFramePainter.Paint(canvas, Motif.Of(code))));
        return material;
    }

    private static Texture Paint(string name, int width, int height, Action<SKCanvas> paint)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap)) paint(canvas);
        return Texture.FromBitmap(name, bitmap, mipLevels: true);
    }
}
