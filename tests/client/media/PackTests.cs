using Birchen;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Space;

namespace Corvane3.Tests.Client;

public sealed class PackTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("things/B", "B", "A")]
    [InlineData("things/D", "C", "A")] // nobody is called like the file
    public void A_template_is_chosen(string path, string named, string first)
    {
        Write(path, "pack\ntemplate A = graves/grave_001\ntemplate B = graves/grave_002\ntemplate C = graves/grave_003");
        Assert.Equal(named, Wait(ABLoader.LoadFromFileAsync(path))!.Name);
        Assert.Equal(first, ABLoader.LoadFromFile(path)!.Name);
    }

    [Fact]
    public void A_kept_template_is_shared_and_its_copies_are_not()
    {
        Write("things/kept", "pack\ntemplate A = graves/grave_001");
        var template = Wait(ABLoader.LoadFromFileAsync("things/kept", cache: true));
        File.Delete(PathOf("things/kept"));
        Assert.Same(template, Wait(ABLoader.LoadFromFileAsync("things/kept")));
        Assert.NotSame(Wait(ABLoader.LoadFromFileAsync("things/kept", instantiate: true)), Wait(ABLoader.LoadFromFileAsync("things/kept", instantiate: true)));
        Assert.Throws<FileNotFoundException>(() => ABLoader.LoadFromFile("things/missing"));
    }

    [Fact]
    public void In_a_folder_the_first_name_decides_and_a_component_is_looked_for()
    {
        LoggedErrors.Expect("nowhere] does not exist");
        Write("folder/2", "pack\ntemplate Late = backdrops/back_1");
        Write("folder/1", "pack\ntemplate Plain = graves/grave_001\ntemplate Sprite = backdrops/back_2");
        Assert.Equal("Sprite", ABLoader.LoadFromFolder<SpriteRenderer>("folder", cache: false, instantiate: false).Name);
        Assert.Equal("Plain", ABLoader.LoadFromFolder<Camera>("folder", cache: false, instantiate: false).Name);
        Assert.Equal(["Plain", "Sprite", "Late"], ABLoader.LoadFromFolder("folder").Children.Select(child => child.Name));
        Assert.Null(Wait(ABLoader.LoadFromFolderAsync<Camera>("nowhere", cache: false, instantiate: false)));
        Assert.Throws<FileNotFoundException>(() => ABLoader.LoadFromFolder("nowhere"));
    }

    [Fact]
    public void What_the_player_has_broken_is_taken_from_the_games_own()
    {
        Write("Aetherfall/Background/Back0001/broken", "no pack at all");
        Assert.Equal("Back0001", ABLoader.LoadFromFolder<SpriteRenderer>("Aetherfall/Background/Back0001", cache: false, instantiate: false).Name);
    }

    [Fact]
    public void A_load_that_nobody_waits_for_closes_its_pack()
    {
        var pack = Serve(new WatchedPack());
        using var stop = new CancellationTokenSource();
        var loading = ABLoader.LoadMaterialAsync("things/watched", stop.Token);
        pack.IsAsked.Wait(TestContext.Current.CancellationToken);
        stop.Cancel();
        Assert.ThrowsAny<OperationCanceledException>(() => Wait(loading));
        pack.MayAnswer.Set();
        Assert.True(pack.IsClosed.Wait(Patience, TestContext.Current.CancellationToken));
    }

    [Fact]
    public void A_sleeve_is_taken_while_all_packs_of_its_folder_are_open()
    {
        Write("Aetherfall/Protector/1070003/1070003", "pack\nmaterial PMat = sleeve/1070009");
        var other = Serve(new WatchedPack(), "Aetherfall/Protector/1070003/pictures");
        other.MayAnswer.Set();
        Assert.Equal("PMat1070009", Wait(ABLoader.LoadProtectorMaterial("1070003"))!.Name);
        Assert.True(other.IsClosed.IsSet);
    }

    [Fact]
    public void Sleeves_are_shared_and_frames_are_copied()
    {
        var first = ABLoader.LoadProtectorMaterial("1070003");
        Assert.Same(Wait(first), Wait(ABLoader.LoadProtectorMaterial("1070003")));
        Assert.Equal(3000, first.Result!.Queue);
        Assert.NotNull(Wait(ABLoader.LoadProtectorMaterial("9999")));
        Assert.NotSame(Wait(ABLoader.LoadFrameMaterial("1030001")), Wait(ABLoader.LoadFrameMaterial("1030001")));
    }

    [Fact]
    public void All_who_ask_for_a_frame_get_it_together_and_one_that_failed_is_loaded_again()
    {
        const string Path = "Aetherfall/Frame/ProfileFrameMat1030003";
        Serve(new WatchedPack(), Path).MayAnswer.Set();
        Assert.Null(Wait(ABLoader.LoadFrameMaterial("1030003")));
        File.Delete(PathOf(Path)); // the game's own is there
        var loads = Enumerable.Range(0, 100).Select(_ => ABLoader.LoadFrameMaterial("1030003")).ToList();
        Assert.NotNull(Wait(loads[0]));
        game.Loop.Step();
        Assert.DoesNotContain(loads, load => !load.IsCompleted);
    }

    [Theory]
    [InlineData("../../secret")]
    [InlineData("")]
    [InlineData("1070002/..")]
    public void Codes_of_others_lead_nowhere_else(string code)
    {
        Assert.Null(Wait(ABLoader.LoadProtectorMaterial(code)));
        Assert.Null(Wait(ABLoader.LoadFrameMaterial(code)));
    }

    [Fact]
    public void A_group_that_came_late_is_there_after_all()
    {
        LoggedErrors.Expect("is not cached");
        LoggedErrors.Expect("does not contain [Nobody]");
        Write("Aetherfall/Built-in/outduel", "broken"); // by the player; the start goes on, and the game's own pack serves
        Assert.Null(ABLoader.LoadAetherfallOutDuelObject("SummonMonster_Bgdak_S2"));
        Wait(ABLoader.CacheAetherfallOutDuelBundles());
        Assert.Equal((true, 1f), (ABLoader.aeCached, ABLoader.aeCachedProgress));
        Assert.NotSame(ABLoader.LoadAetherfallOutDuelObject("SummonMonster_Bgdak_S2")!, ABLoader.LoadAetherfallOutDuelObject("SummonMonster_Bgdak_S2"));
        Assert.Null(ABLoader.LoadAetherfallOutDuelObject("Nobody"));
    }

    [Fact]
    public void Companions_and_cut_ins_come_from_the_games_packs()
    {
        var mate = Wait(ABLoader.LoadMateAsync(1003203));
        Assert.Equal((1003203, Mate.MateType.Aetherfall), (mate.code, mate.type));
        Directory.CreateDirectory(PathOf("MonsterCutin/4711"));
        Assert.Superset(new HashSet<int> { 4711, 200260, 211300, 84769941 }, ABLoader.MonsterCutins().ToHashSet());
    }

    [Fact]
    public void Companions_of_the_second_edition_know_what_to_do()
    {
        Assert.Equal([211160, 48229808, 89631139], ABLoader.StarfoldMates().Order());
        var mate = Wait(ABLoader.LoadMateAsync(89631139));
        Assert.Equal((89631139, Mate.MateType.Starfold), (mate.code, mate.type));
        mate.Node.SetParent(game.Tree.Root);
        game.Loop.Step();

        var directors = mate.Node.Children.Select(child => child.Get<CustomTimelineController>()?.currentDirector).OfType<Director>().ToList();
        Assert.All(directors, director => Assert.False(director.IsPlaying));
        var (tap, figure) = (directors.Single(director => director.Node.Name.Contains("_d_", StringComparison.Ordinal)), mate.Node.FindPath("Stand/Figure")!);
        var ground = figure.Transform.Position.Y;
        tap.Play();
        game.Loop.Advance(0.2);
        Assert.True(figure.Transform.Position.Y > ground + 0.3f);

        Assert.Equal(Mate.MateType.Aetherfall, Wait(ABLoader.LoadMateAsync(4711)).type); // nobody has it: the first of the catalog
    }

    [Fact]
    public void Companions_do_what_the_duel_asks_and_come_to_rest()
    {
        var mate = Wait(ABLoader.LoadMateAsync(1003003));
        mate.Node.SetParent(game.Tree.Root);
        game.Loop.Step();
        var animator = mate.Node.Get<Animator>()!;
        foreach (var deed in (string[])["Entry", "Tap", "Attack", "Damage", "Victory", "Wait2", "Wait3", "Change"])
        {
            Assert.True(animator.SetTrigger(deed), deed);
            game.Loop.Advance(0.1);
            Assert.Equal(deed, animator.Current().State);
            game.Loop.Advance(2);
            Assert.Equal("Idle", animator.Current().State);
        }
    }

    /// <summary>Puts a pack under an address as if a reader for such files had made it.</summary>
    private WatchedPack Serve(WatchedPack pack, string path = "things/watched")
    {
        Write(path, "watched");
        game.Program.Assets.Catalog.Reads<IPack>((_, data) => data.AsSpan().SequenceEqual("watched"u8) ? pack : null);
        return pack;
    }

    private static string PathOf(string path) => DataFolder.Current.PathOf(Program.root + path);

    private static void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(path))!);
        File.WriteAllText(PathOf(path), text);
    }

    private T Wait<T>(Task<T> task) => game.Loop.Await(task);

    private void Wait(Task task) => game.Loop.Await(task);

    private sealed class WatchedPack : IPack
    {
        public ManualResetEventSlim IsAsked { get; } = new();

        public ManualResetEventSlim MayAnswer { get; } = new();

        public ManualResetEventSlim IsClosed { get; } = new();

        public IReadOnlyList<PackAsset> Assets { get; } = [new("watched", AssetKind.Material)];

        public IReadOnlyList<string> References => [];

        public T? Load<T>(PackAsset asset) where T : class
        {
            IsAsked.Set();
            MayAnswer.Wait();
            return null;
        }

        public void Dispose() => IsClosed.Set();
    }
}
