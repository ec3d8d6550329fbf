using System.Numerics;
using Corvane3.Engine;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Sound;
using Corvane3.Media.Looks;
using Corvane3.Media.Synth;
using static Corvane3.Items;

namespace Corvane3.Tests.Client;

public sealed class ItemTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Items items = new(File.ReadLines(Content.PathOf("items.txt")));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("1090003", ItemType.Mat, "Mat/Mat_003")]
    [InlineData("1100003", ItemType.Mat, "Grave/Grave_003")] // any list may have it
    [InlineData("4711", ItemType.Stand, "AvatarStand/AvatarStand_1110001")]
    [InlineData("nonsense", ItemType.Mat, "Mat/Mat_001")]
    public void A_code_leads_to_its_path(string code, ItemType kind, string path) => Assert.Equal(path, items.GetAssetPath(code, kind, 0));

    [Theory]
    [InlineData("Wallpaper", "1130001")]
    [InlineData("Face", "1010001")]
    [InlineData("Field", "1090001")]
    [InlineData("Case", "1080001")]
    [InlineData("Mate", "1000001")]
    public void Options_begin_with_the_first_item_of_their_kind(string kind, string code)
    {
        var option = new ItemOption("Chosen", kind);
        Assert.Equal("", Config.Get(option)); // nothing is stored before there is a catalog
        items.Initialize();
        Assert.Equal(code, Config.Get(option));
    }

    [Fact]
    public void Graves_follow_the_mat_of_their_seat()
    {
        items.GetAssetPath("1090002", ItemType.Mat, 0);
        items.GetAssetPath("1090004", ItemType.Mat, 1);
        Assert.Equal("Grave/Grave_002", items.GetAssetPath("8888", ItemType.Grave, 0));
        Assert.Equal("Grave/Grave_004", items.GetAssetPath("8888", ItemType.Grave, 1));
    }

    [Fact]
    public void Every_mat_has_a_grave_and_a_stand_of_its_house_and_the_opponent_can_have_the_same_mat()
    {
        foreach (var mat in items.mats)
        {
            items.GetAssetPath($"{mat.id}", ItemType.Mat, 0);
            Assert.Equal(mat.path, items.GetAssetPath("8888", ItemType.Mat, 1));
            foreach (var kind in (ItemType[])[ItemType.Grave, ItemType.Stand])
            {
                var path = items.GetAssetPath("8888", kind, 1);
                Assert.Equal(Motif.Of(mat.id).Name, Motif.Of(items.ListOf(kind).First(item => item.path == path).id).Name);
            }
        }
    }

    [Fact]
    public void Chance_never_draws_what_is_not_ready()
    {
        foreach (var mate in items.mates.Skip(1)) mate.notReady = true;
        using var scope = game.Loop.Enter();
        for (var i = 0; i < 20; i++) Assert.Equal(items.mates[0], items.GetRandomItem(ItemType.Mate));
    }

    [Theory]
    [InlineData("1080003", 0, "DeckCase0003")]
    [InlineData("1080003", 2, "DeckCase0003_L_HD")]
    [InlineData("1010001", 1, "ProfileIcon1010001_L_SD")]
    [InlineData("1090001", 0, "FieldIcon1090001_SD")]
    [InlineData("1070001", 2, "ProtectorIcon1070001")]
    [InlineData("9999", 0, "Menu-Random")]
    [InlineData("+1070001", 0, "Menu-NoImage")] // codes of others are digits or nothing
    [InlineData("../1070001", 0, "Menu-NoImage")]
    public void Icons_have_their_addresses(string code, int size, string address) => Assert.Equal(address, items.GetIconAddress(code, size));

    [Theory]
    [InlineData(ItemType.Case, 1080000)]
    [InlineData(ItemType.Face, 1010500)]
    [InlineData(ItemType.Frame, 1030500)]
    [InlineData(ItemType.Protector, 1070500)]
    public void Codes_that_the_catalog_lacks_share_the_pictures_of_its_items(ItemType kind, int first)
    {
        var listed = items.ListOf(kind).Select(item => PictureOf(item.id)).ToHashSet();
        Assert.ProperSubset(listed, Enumerable.Range(first, 5).Select(PictureOf).ToHashSet());

        object PictureOf(int code) => game.Loop.Await(game.Program.items.LoadItemIconAsync($"{code}", kind))!;
    }

    [Theory]
    [InlineData(1070023)]
    [InlineData(1080517)]
    public void A_sleeve_or_case_that_the_catalog_lacks_keeps_its_motif(int code) =>
        Assert.Same(Motif.Of(code), Motif.Of(int.Parse(items.Shown($"{code}", "none"))));

    [Theory]
    [InlineData(ItemType.Protector)]
    [InlineData(ItemType.Case)]
    [InlineData(ItemType.Frame)]
    [InlineData(ItemType.Mat)]
    [InlineData(ItemType.Stand)]
    public void No_two_things_of_a_kind_look_alike(ItemType kind) => Assert.Distinct(items.ListOf(kind).Select(item => Motif.Of(item.id).Name));

    /// <summary>Players unpack those of others, and gigabytes of zeros can be a few kilobytes in an archive.</summary>
    [Theory]
    [InlineData(1 << 20, true)]
    [InlineData(200 << 20, false)]
    public void Own_pictures_voices_and_music_are_read_unless_they_are_far_too_long(int length, bool isRead)
    {
        const string picture = "Picture/DIY/Me.png", voice = "Sound/Voice/me.wav", music = "me.wav";
        var sound = WavWriter.Write(new Vector2[480]);
        Put(picture, file => Texture.White.WritePng(file));
        Put(voice, file => file.Write(sound));
        Put(Program.root + music, file => file.Write(sound));
        Assert.Equal(isRead, game.Loop.Await(CustomPicture.LoadAsync("Me")) is not null);
        Assert.Equal(isRead, game.Loop.Await(AudioManager.LoadAudioFileUniAsync(voice)) is not null);
        Assert.Equal(isRead, game.Program.Assets.Catalog.Load<SoundClip>(music) is not null);

        void Put(string path, Action<Stream> write) => SafeFile.Write(game.Folder.PathOf(path), file =>
        {
            write(file);
            file.SetLength(length);
        });
    }

    [Fact]
    public void Every_companion_has_a_figure_of_its_own() => Assert.Empty(items.mates.Select(mate => mate.id).Except(PortraitSubjects.MateCodes));

    [Fact]
    public void Every_item_has_texts_an_icon_and_what_it_stands_for()
    {
        var texts = Directory.GetFiles(Content.PathOf("data/Data/locales"), "IDS_ITEM*.txt", SearchOption.AllDirectories).Select(File.ReadAllText).ToList();
        Assert.Equal(4, texts.Count);
        foreach (var kind in Enum.GetValues<ItemType>().Where(kind => kind != ItemType.Unknown))
        {
            Assert.True(items.ListOf(kind).Count >= 3, $"{kind}");
            foreach (var item in items.ListOf(kind))
            {
                Assert.All(texts, text => Assert.Contains($".ID{item.id}]", text));
                Assert.True(game.Program.Assets.Has(items.GetIconAddress($"{item.id}", 0)), $"{item.id} has no icon");
                if (kind is ItemType.Mat or ItemType.Grave or ItemType.Stand)
                    Assert.True(game.Program.Assets.Has($"Aetherfall/{item.path}_near") && game.Program.Assets.Has($"Aetherfall/{item.path}_far"), item.path);
            }
        }
    }
}
