using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.Media.Backdrops;
using LumoSystem.Effect;

namespace Corvane3;

/// <summary>Shows one background behind all screens: a view of the game's or the player's, with the player's own picture if there is one.</summary>
public sealed class BackgroundManager : Manager
{
    private const int Random = 0, FirstWithOwnPicture = 50, GreenFolder = 12, KnowledgeFolder = 9, PictureHeight = 1080, WidestPicture = 8192;

    /// <summary>Those of the backgrounds 50 to 59.</summary>
    private static readonly int[] FoldersBehindOwnPictures = [1, 2, 11, 5, 4, 6, 7, 8, 9, 10];

    /// <summary>All backgrounds in the order in which they are offered.</summary>
    public static IReadOnlyList<KeyValuePair<int, string>> backgrounds { get; } =
    [
        new(1, "Classic"), new(2, "Classic2"), new(11, "ClassicRed"), new(5, "ClassicPink"), new(4, "ClassicPinkShine"), new(7, "Crn"), new(8, "Shop"),
        new(9, "Knowledge"), new(3, "PurpleDarkFantasy"), new(10, "DeepDarkFantasy"), new(12, "DIY Green"), new(14, "Gargantar"), new(16, "Classic Grid"),
        new(17, "4th Anniversary"), new(50, "DIY Classic"), new(51, "DIY Classic2"), new(52, "DIY Red"), new(53, "DIY Pink"), new(54, "DIY PinkShine"),
        new(56, "DIY Crn"), new(57, "DIY SHOP"), new(58, "DIY Knowledge"), new(59, "DIY DeepDarkFantasy"),
    ];

    /// <summary>What the views are called on the screen, by folder.</summary>
    private static readonly Dictionary<int, string> Titles = new()
    {
        [1] = "Stones at Dusk", [2] = "Stones by Moonlight", [3] = "Violet Arches", [4] = "Stones at Daybreak", [5] = "Wood at Dusk",
        [6] = "Wood in the Mist", [7] = "Golden Arches", [8] = "Village in the Evening", [9] = "Arches under the Stars", [10] = "Northern Lights",
        [11] = "Red Sky", [12] = "Green Wood", [14] = "The Sleeping Giant", [16] = "Stones under the Stars", [17] = "Night of Lanterns",
    };

    /// <summary>The random background that <see cref="Prepare"/> has painted, until it is shown.</summary>
    private static int drawn;

    /// <summary>What is shown now.</summary>
    public Node? back { get; private set; }

    /// <summary>Its id; chance has been resolved.</summary>
    public int cid { get; private set; }

    /// <summary>The stored id; 0 is a random one. An unknown id means the first.</summary>
    internal static int Chosen =>
        int.TryParse(Config.Get(ClientOptions.Background), out var id) && (id == Random || backgrounds.Any(known => known.Key == id)) ? id : backgrounds[0].Key;

    /// <summary>Paints the chosen background before there is a window to show it in. For another thread.</summary>
    internal static void Prepare()
    {
        var sample = new Node("Back");
        sample.Add<SpriteRenderer>();
        sample.Add<SpriteScaler>();
        sample.Add<MovingBackdrop>();
        sample.Clone(); // the first copy of a component takes long
        var id = Chosen;
        if (id == Random) drawn = id = Draw(System.Random.Shared);
        BackdropSheets.Begin(FolderOf(id));
    }

    /// <summary>Shows another background, 0 being any.</summary>
    public void Change(int id)
    {
        back?.Destroy();
        back = null;
        if (id == Random) id = Interlocked.Exchange(ref drawn, Random) is > Random and var ahead ? ahead : Draw(Frame.Random);
        cid = id;
        var folder = FolderOf(id);
        try
        {
            Show(folder, HasOwnPicture(id));
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException)
        {
            Log.Error($"The background {id} cannot be shown", failure);
        }
    }

    /// <summary>Shows the same one again, with the picture that the player has now.</summary>
    [Contract] public void Refresh() => Change(cid);

    /// <summary>Shows the player's picture, and switches to a background that has room for it if the chosen one has none.</summary>
    public void ShowOwnPicture()
    {
        if (!HasOwnPicture(Chosen)) Config.Set(ClientOptions.Background, $"{FirstWithOwnPicture}");
        ShowChosen();
    }

    /// <summary>Shows the background that the player has just chosen. A wallpaper would hide it, and goes.</summary>
    public void ShowChosen()
    {
        Change(Chosen);
        if (Program.instance.ui_ is not { HasWallpaper: true } ui) return;
        Config.Set(ClientOptions.Wallpaper, $"{Items.CODE_NONE}");
        ui.ChangeWallpaper(Config.Get(ClientOptions.Wallpaper));
    }

    /// <summary>Returns the number of a wallpaper; 0 for the word for a random one, and for an unknown name.</summary>
    [Contract] public static int GetIDByName(string bgName) =>
        bgName == Loc.Text("Random") ? Random : backgrounds.FirstOrDefault(known => known.Value == bgName).Key;

    internal static int FolderOf(int id) =>
        id - FirstWithOwnPicture is var place && place >= 0 && place < FoldersBehindOwnPictures.Length ? FoldersBehindOwnPictures[place] : id;

    internal static string TitleOf(int id)
    {
        var title = Loc.Text(Titles[FolderOf(id)]);
        return HasOwnPicture(id) ? Loc.Text("My Picture, [?]", title) : title;
    }

    private static int Draw(System.Random random) => backgrounds[random.Next(backgrounds.Count)].Key;

    private static bool HasOwnPicture(int id) => id is GreenFolder or >= FirstWithOwnPicture;

    private void Show(int folder, bool ownPicture)
    {
        var shown = back = ABLoader.LoadFromFolder<SpriteRenderer>($"Aetherfall/Background/Back{folder:D4}", cache: true, instantiate: true);
        if (shown.Get<SpriteScaler>() is { } scaler)
            (scaler.applyOnUpdate, scaler.fitMode) = (true, SpriteScaler.FitMode.FitHighestResolutionMaintainAspectRatio);
        shown.SetLayerOfAll(GameLayers.TwoD);
        shown.SetParent(Node);
        Program.instance.ui_.Ground.Active = false; // it lies before all cameras
        if (ownPicture && shown.Get<SpriteRenderer>() is { } renderer) SetDIYBGAsync(renderer, folder).Forget();
    }

    private static async Task SetDIYBGAsync(SpriteRenderer renderer, int id)
    {
        if (await CustomPicture.LoadAsync("Background") is not { } picture) return;
        var width = (int)MathF.Round((float)PictureHeight / picture.Height * picture.Width);
        if (picture.Height != PictureHeight && width is > 0 and <= WidestPicture) // a strip stays what it is
            picture = await Task.Run(() => TextureProcessor.Scale(picture, width, PictureHeight));
        if (!renderer.Alive()) return;
        renderer.Size = null;
        renderer.Sprite = new Sprite(picture);
        renderer.Node.Get<MovingBackdrop>()?.HideLand();
        renderer.Node.Get<SpriteScaler>()?.Reapply();
        if (id == KnowledgeFolder) renderer.Material?.Set("_MainTex01", picture);
    }
}
