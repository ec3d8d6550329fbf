using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;

namespace Corvane3.Media;

/// <summary>Companions, and the short scenes in which great monsters come to the table.</summary>
internal sealed partial class PackLoader
{
    private const string CutinFolder = "MonsterCutin";

    public async Task<Mate> MateAsync(int code)
    {
        var path = "Aetherfall/" + Program.instance.items.GetAssetPath($"{code}", Items.ItemType.Mate, 0);
        const string folder = "_Folder";
        var figure = path.EndsWith(folder, StringComparison.Ordinal)
            ? await FromFolderAsync<CharacterCollision>(path.Replace(folder, "", StringComparison.Ordinal), cache: false, instantiate: true, null)
            : await FromFileAsync(path, cache: false, instantiate: true);
        var mate = (figure ?? throw Missing(path)).Add<Mate>();
        mate.type = Mate.MateType.Aetherfall;
        mate.code = code;
        return mate;
    }

    public Task<Node?> CutinAsync(int code, bool cache, bool instantiate) => FromFolderAsync<Director>($"{CutinFolder}/{code}", cache, instantiate, null);

    public IEnumerable<int> Cutins() => assets.NamesIn(CutinFolder).Select(name => int.TryParse(name, out var code) ? code : 0).Where(code => code > 0);
}
