using System.Text;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Sound;
using Corvane3.Engine.Views;

namespace Corvane3.Engine.Packs;

/// <summary>
/// A pack of our own: a text that lists assets of the catalog in order. It begins with the line "pack"; then come lines
/// such as "template DuelButton", "picture Ring = effects/ring", and "needs" with the address of another pack.
/// </summary>
internal sealed class ListedPack : IPack
{
    private readonly AssetCatalog catalog;
    private readonly List<PackAsset> assets = [];
    private readonly List<string> addresses = [];
    private readonly List<string> references = [];

    private ListedPack(AssetCatalog catalog, string text)
    {
        this.catalog = catalog;
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries).Skip(1))
            if (line.Length > 0 && line[0] != '#') Add(line);
    }

    public IReadOnlyList<PackAsset> Assets => assets;

    public IReadOnlyList<string> References => references;

    /// <summary>Null if the bytes are no such list.</summary>
    public static IPack? Read(AssetCatalog catalog, ReadOnlySpan<byte> data)
    {
        var text = data.StartsWith("pack\n"u8) || data.StartsWith("pack\r"u8) ? Encoding.UTF8.GetString(data) : null;
        return text is null ? null : new ListedPack(catalog, text);
    }

    public T? Load<T>(PackAsset asset) where T : class
    {
        var number = assets.FindIndex(own => ReferenceEquals(own, asset)); // two may have the same name
        return number >= 0 && KindOf(typeof(T)) == asset.Kind ? catalog.Load<T>(addresses[number]) : null;
    }

    public void Dispose()
    {
        // The text was read at once, and what was loaded stays.
    }

    private void Add(string line)
    {
        var space = line.IndexOf(' ');
        var (word, rest) = space < 0 ? (line, "") : (line[..space], line[space..].Trim());
        if (word == "needs")
        {
            references.Add(rest);
            return;
        }
        if (!Enum.TryParse<AssetKind>(word, ignoreCase: true, out var kind) || rest.Length == 0) throw new FormatException($"\"{line}\" names no asset");
        var parts = rest.Split('=', StringSplitOptions.TrimEntries);
        assets.Add(new PackAsset(parts[0], kind));
        addresses.Add(parts[^1]);
    }

    private static AssetKind KindOf(Type type) =>
        type == typeof(NodeTemplate) ? AssetKind.Template
        : type == typeof(Texture) ? AssetKind.Picture
        : type == typeof(SoundClip) ? AssetKind.Sound
        : type == typeof(Material) ? AssetKind.Material
        : type == typeof(Shader) ? AssetKind.Shader
        : type == typeof(string) ? AssetKind.Text
        : AssetKind.Other;
}
