namespace Corvane3.Tests.Game;

public sealed class DuelistCatalogTests : IDisposable
{
    private readonly TestFolder folder = new();

    public DuelistCatalogTests()
    {
        folder.Write(Characters.SeriesFile, """
            { "eraA": [{ "id": "0001" }, null], "eraB": [{ "id": "0102", "originalId": "0001", "descriptionId": "0001" }], "eraD": [{ "id": "0102" }] }
            """);
        folder.Write(Characters.NameFile, """{ "npc_name": { "NAME_ID0001": { "id": 1, "EN-us": "Quill", "zh-CN": "奎尔" } } }""");
        folder.Write(Characters.ProfileFile, """{ "PROFILE": { "ID0001": { "en-US": "Keeps the gate." }, "ID0102": { "en-US": "" } } }""");
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("zh-CN", "0001", "奎尔", "Keeps the gate.", "00", "0001")]
    [InlineData("en-GB", "0001", "Quill", "Keeps the gate.", "00", "0001")]
    [InlineData("en-US", "0102", "SN0102", "Keeps the gate.", "01", "0001")]
    [InlineData("en-US", "0777", "SN0777", "", "00", "0777")]
    public void A_duelist_is_described(string language, string id, string name, string profile, string series, string voice)
    {
        var catalog = Open();
        catalog.ChangeLanguage(language);
        Assert.Equal((name, profile, series, voice),
            (catalog.GetName(id), catalog.GetProfile(id), catalog.GetCharacterSeries(id), catalog.GetCharacterOriginalId(id)));
    }

    [Theory]
    [InlineData("01", "0101 0102")]
    [InlineData("09", "")]
    [InlineData("10", "0001")]
    [InlineData("1", "0001")]
    [InlineData("", "0001")]
    public void Duelists_with_all_their_pictures_join_their_series(string series, string ids)
    {
        string[] complete = ["sn0101", "sn0102", "sn01030", "sn1001"];
        var catalog = Open([.. complete.SelectMany(name => (string[])[name, name + "_2", name + "_3_1"]), "sn0901", "sn0901_2"]);
        Assert.Equal(ids, string.Join(' ', catalog.GetSeriesCharacters(series).Select(duelist => duelist.id)));
    }

    [Fact]
    public void A_damaged_name_table_shows_ids()
    {
        folder.Write(Characters.NameFile, "{ \"NPC_NAME\": [");
        var catalog = Open();
        Assert.Equal(("SN0001", "Keeps the gate."), (catalog.GetName("0001"), catalog.GetProfile("0001")));
    }

    private Characters Open(params string[] pictures) => new(folder.Data, () => pictures);
}
