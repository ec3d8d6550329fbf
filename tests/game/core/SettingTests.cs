namespace Corvane3.Tests.Game;

public sealed class SettingTests : IDisposable
{
    private const string File = "Data/Settings.json";
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_missing_field_is_added_and_the_others_stay()
    {
        Settings.SaveSettings(new SettingData { SavedCardFormat = ".png", FinalAttackCard10000000 = [7] });
        folder.Write(File, folder.Read(File).Replace("\"DiySymbol\"", "\"Other\""));
        Assert.Equal(("DIY by", ".png"), (Settings.Data.DiySymbol, Settings.Data.SavedCardFormat));
        Assert.Equal([7], Settings.Data.FinalAttackCard10000000);
        Assert.Contains("\"DiySymbol\"", folder.Read(File));
    }

    [Theory]
    [InlineData("""{ "BatchMove": """)]
    [InlineData("""{ "BatchMove": false, "BatchMove": false }""")]
    [InlineData("""{ "BatchMove": false, "Corvane3VersionUrl": null }""")]
    [InlineData("""{ "BatchMove": false, "savedCardSize": null }""")]
    public void A_document_that_cannot_be_read_is_left_to_its_author(string text)
    {
        folder.Write(File, text);
        Assert.True(Settings.Data.BatchMove);
        Assert.Equal(text, folder.Read(File));
    }

    /// <summary>Every picture of a card asks for it.</summary>
    [Fact]
    public void A_document_that_another_program_has_open_keeps_nobody_from_playing()
    {
        folder.Write(File, """{ "BatchMove": false }""");
        using var editor = new FileStream(folder.PathOf(File), FileMode.Open, FileAccess.Read, FileShare.None);
        Assert.True(Settings.Data.BatchMove);
    }

    [Theory]
    [InlineData("zh-TW", "https://code.example/packs/raw/main/ZH-TW/zephyro-super-pre.zpk")]
    [InlineData("pt-BR", "https://files.example:444/zephyro-super-pre/archive/zephyro-super-pre.zpk")]
    [InlineData("de-DE", "https://mine.example/pack.zpk")]
    public void Each_language_has_its_pack(string language, string expected)
    {
        folder.Write("Data/Services.json", """{ "CardPacks": "https://files.example:444/", "TranslatedCardPacks": "https://code.example/packs" }""");
        Settings.Data.PrereleasePackUrl_DE = "https://mine.example/pack.zpk";
        Language.SetConfig(language);
        Assert.Equal(expected, Settings.GetPrereleasePackUrl());
    }

    [Fact]
    public void Without_services_there_is_no_address() =>
        Assert.Equal(("", ""), (Settings.GetPrereleasePackUrl(), Settings.GetPrereleasePackVersionUrl()));
}
