using Corvane3.Engine;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Sound;
using Corvane3.Loop;
using Corvane3.Media;
using Corvane3.Media.Synth;
using Corvane3.UI;

namespace Corvane3;

public sealed partial class Program
{
    private GameAssets? assets;
    private PackLoader? packs;
    private Items? itemCatalog;

    /// <summary>All that can be looked at or heard, by address.</summary>
    public GameAssets Assets => assets ??= new GameAssets(Library, DataFolder.Current.PathOf(root));

    /// <summary>What players can choose for their side of the table.</summary>
    public Items items => itemCatalog ??= new Items(File.ReadLines(Content.PathOf("items.txt")));

    /// <summary>The textures; null until <see cref="AddCameras"/>, like the next two.</summary>
    public TextureManager? texture_ { get; private set; }

    public CameraManager? camera_ { get; private set; }

    public BackgroundManager? background_ { get; private set; }

    /// <summary>The sound; null until <see cref="AddSound"/>.</summary>
    public AudioManager? audio_ { get; private set; }

    /// <summary>The parent of the duel's 3D content.</summary>
    public Node container_3D => field ??= new Node("Container 3D", Tree.Root);

    /// <summary>The parent of full-screen 2D content such as cut-ins. It is in space, in front of the 2D cameras.</summary>
    public Node container_2D => field ??= new Node("Container 2D", Tree.Root);

    public Media.CutinPlayer Cutins { get; } = new();

    internal GuestSounds GuestSounds => field ??= GuestSounds.Load(Assets);

    /// <inheritdoc cref="TextureManager.SleeveOf"/>
    internal Func<int, Material?>? Sleeves { get; set; }

    internal PackLoader Packs => packs ??= new PackLoader(Assets, items);

    /// <summary>Adds the cameras, the background behind all screens, and the manager of shared pictures.</summary>
    public void AddCameras()
    {
        texture_ = Tree.Root.Add<TextureManager>();
        camera_ = Library.Make("Cameras", Tree.Root).Get<CameraManager>()!;
        background_ = new Node("Background", Tree.Root).Add<BackgroundManager>();
        Materials = MaterialLoader.LoadMaterialByNameAsync;
        PadIcons = button => TextureManager.container.GetGamepadIcon(button);
        ToastQueue.Blur = camera_.Blur;
        CardRawImageHandler.LoadBack = LoadBackAsync;
        ServePages(ScriptPictures.Sources);
    }

    /// <summary>Adds the manager of all that is heard.</summary>
    /// <param name="store">The game's own if none is given.</param>
    public void AddSound(Mixer mixer, SoundStore? store = null)
    {
        audio_ = Tree.Root.Add<AudioManager>();
        audio_.Connect(mixer, store ?? new SoundStore(Assets.Catalog, SoundLibrary.Shared, new MusicCache(DataFolder.Current)));
        Sounds = audio_;
    }

    /// <summary>
    /// Returns at once. Assets are cached by weak references, so the next collection frees the unused ones. While music plays the
    /// process keeps a part of the memory: to return all of it stops all threads, and the music with them.
    /// </summary>
    /// <param name="beforeDuel">What the table is about to show stays.</param>
    public void UnloadUnusedAssets(bool beforeDuel = false)
    {
        if (beforeDuel)
        {
            ScriptPictures.Recent.ShrinkForDuel();
            duelLegends.LetGoOfPicture();
        }
        else
        {
            Library.ForgetPatterns();
            Packs.ForgetItems();
        }
        RenderTexturePool.Clear();
        Task.Run(audio_?.IsMusicPlaying != true ? ProcessMemory.Release : beforeDuel ? ProcessMemory.Collect : ProcessMemory.Trim).Forget();
    }

    /// <summary>Loads the pictures of the menu again, which were dropped for a duel.</summary>
    public void LoadMenuPictures() => menu.GetUI<MainMenuReactUI>()?.LoadShowcase();

    private void ServePages(PageSources pages)
    {
        pages.HasAsset = Assets.Has;
        pages.Mat = id => items.TryLoadItemIconAsync(id, Items.ItemType.Mat);
        pages.Asset = address => Assets.Has(address) ? Assets.Catalog.LoadAsync<Texture>(address) : Task.FromResult<Texture?>(null);
        pages.Duelists = () =>
            from duelist in Assets.Duelists.GetSeriesCharacters("00") where !duelist.notReady select (duelist.id, Assets.Duelists.GetName(duelist.id));
        pages.DeckCase = code => pages.Asset(items.GetDeckCaseAddress(code, "_L_SD"));
        pages.Card = (code, isWantedFirst) => LoadFaceAsync(code, isSmall: true, isWantedFirst);
        pages.WholeCard = code => LoadFaceAsync(code, isSmall: false, isWantedFirst: true);
    }

    /// <summary>A face that the page may keep for as long as it likes.</summary>
    private static async Task<Texture?> LoadFaceAsync(int code, bool isSmall, bool isWantedFirst)
    {
        await Frame.Until(() => Items.initialized); // pages are there before the cards are
        var face = await CardImageLoader.LoadCardAsync(code, forceTexture: true, thumbnail: isSmall, priority: isWantedFirst);
        if (face is null) return null;
        try
        {
            return await Task.Run(() => Texture.FromBitmap($"face {code}", face.Pixels.Copy(), mipLevels: true));
        }
        finally
        {
            CardImageLoader.ReleaseCard(code, thumbnail: isSmall);
        }
    }

    private static async Task<Texture?> LoadBackAsync(string code, CancellationToken token) =>
        await ABLoader.LoadProtectorMaterial(code, token) is { } sleeve ? sleeve.GetTexture(Material.Picture) : null;
}
