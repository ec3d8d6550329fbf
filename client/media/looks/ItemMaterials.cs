using System.Globalization;
using Corvane3.Engine.Drawing;

namespace Corvane3.Media.Looks;

/// <summary>The materials of sleeves and profile frames, painted at first use. Thread-safe.</summary>
internal static class ItemMaterials
{
    /// <summary>Returns the material of an address; null for an address of another kind.</summary>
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
        material.Set(Material.Picture,
            Texture.Paint($"sleeve {code}", SleevePainter.Width, SleevePainter.Height, canvas => SleevePainter.Paint(canvas, Motif.Of(code)), mipLevels: true));
        return material;
    }

    private static Material Frame(int code)
    {
        var material = new Material("ProfileFrame", $"ProfileFrameMat{code}");
        material.Set("_ProfileFrameTex",
            Texture.Paint($"frame {code}", ProfileFramePainter.Size, ProfileFramePainter.Size,
                canvas => ProfileFramePainter.Paint(canvas, Motif.Of(code)), mipLevels: true));
        return material;
    }
}
