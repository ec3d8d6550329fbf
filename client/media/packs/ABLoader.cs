using Corvane3.Engine.Drawing;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;

namespace Corvane3;

/// <summary>
/// Loads models, effects and scenes from packs, by paths below the platform folder. Without "instantiate" all callers get the same template, which is never
/// shown nor changed; with it a new object. The work is done by the program's loader.
/// </summary>
public static class ABLoader
{
    [Contract] public static bool aeCached => Loader.HasMenus;

    [Contract] public static bool aeDuelCached => Loader.HasDuel;

    /// <summary>How far the packs are that menus need, from 0 to 1.</summary>
    [Contract] public static float aeCachedProgress => Loader.Progress;

    private static Media.PackLoader Loader => Program.instance.Packs;

    public static Task<Node?> LoadFromFileAsync(string path, bool cache = false, bool instantiate = false) => Loader.FromFileAsync(path, cache, instantiate);

    /// <summary>Paints the pictures of an object on other threads, so that the frame in which it is first seen does not have to.</summary>
    public static Task PaintAsync(Node node) => Media.PackLoader.Painted(node);

    [Contract] public static Node? LoadFromFile(string path, bool cache = false, bool instantiate = false) => Loader.FromFile(path, cache, instantiate);

    [Contract] public static Node LoadFromFolder(string path) => Loader.AllFromFolder(path);

    public static Node LoadFromFolder<T>(string path, bool cache, bool instantiate) where T : class => Loader.FromFolder<T>(path, cache, instantiate);

    public static Task<Node?> LoadFromFolderAsync<T>(string path, bool cache, bool instantiate, Action<Node, IReadOnlyList<IPack>>? processEvent = null)
        where T : class =>
        Loader.FromFolderAsync<T>(path, cache, instantiate, processEvent);

    [Contract] public static Task<List<Node>> LoadsFromFolderAsync<T>(string path) where T : class => Loader.ManyFromFolderAsync<T>(path);

    /// <summary>The pack stays open until the caller closes it.</summary>
    public static Task<IPack?> CacheFromFileAsync(string path) =>
        Loader.OpenAsync(path.StartsWith(Program.root, StringComparison.Ordinal) ? path[Program.root.Length..] : path);

    public static Task<Material?> LoadMaterialAsync(string path, CancellationToken token = default) => Loader.MaterialAsync(path, token);

    public static Task<Shader?> LoadShaderAsync(string path, CancellationToken token = default) => Loader.ShaderAsync(path, token);

    public static Task CacheAetherfallOutDuelBundles() => Loader.OpenMenus();

    public static Task CacheAetherfallBundles() => Loader.OpenDuel();

    /// <summary>A new object from the pack of the duel. None, and a line in the log, when it has none of that name.</summary>
    public static Node? LoadAetherfallGameObject(string oName) => Loader.Object("duel", oName);

    public static Node? LoadAetherfallOutDuelObject(string oName) => Loader.Object("outduel", oName);

    [Contract] public static Material? LoadAetherfallMaterial(string mName) => Loader.Asset<Material>("materials", mName, "material ")?.Clone();

    [Contract] public static Sprite? LoadAetherfallSprite(string sName) => Loader.SharedSprite(sName);

    [Contract] public static Texture? LoadAetherfallTexture(string tName) => Loader.Asset<Texture>("textures", tName, "texture ");

    /// <summary>Loads the sleeve's material, which all callers share.</summary>
    public static Task<Material?> LoadProtectorMaterial(string code, CancellationToken token = default) => Loader.SleeveAsync(code, token);

    /// <summary>A copy of the frame's material.</summary>
    public static Task<Material?> LoadFrameMaterial(string code) => Loader.FrameAsync(code);

    /// <summary>A new companion.</summary>
    public static Task<Mate> LoadMateAsync(int code) => Loader.MateAsync(code);

    /// <summary>The companions of the second edition, each by the code of its card.</summary>
    public static IEnumerable<int> StarfoldMates() => Loader.Guests();

    public static Task<Node?> LoadMonsterCutinAsync(int code, bool cache, bool instantiate) => Loader.CutinAsync(code, cache, instantiate);

    /// <summary>The cards that have a cut-in, the player's own ones too.</summary>
    public static IEnumerable<int> MonsterCutins() => Loader.Cutins();

    /// <summary>The cards that have a custom cut-in, which is a single file.</summary>
    public static IEnumerable<int> CustomCutins() => Loader.CustomCutins();
}
