using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tests.Client;

public sealed class SpecialCardsTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_missing_file_is_written_with_what_is_known()
    {
        Assert.Equal(89631141, SpecialCards.GetOriginalCutinCode(89631151));
        Assert.Equal(89631141, SpecialCards.GetOriginalCutinCode(89631141));
        Assert.Contains("\"LevelZeroMonsters\"", folder.Read(SpecialCards.PATH_JSON));
        Assert.True(SpecialCards.IsLevelZeroMonster(new Card { Id = 5, Alias = 1686814 }));
        Assert.Equal(SpecialCards.CardFrameType.Card10000010, SpecialCards.GetFrameType(new Card { Id = 10000010 }));
        Assert.Equal(SpecialCards.CardFrameType.Normal, SpecialCards.GetFrameType(new Card { Id = 5, Alias = 10000010 }));
    }

    [Fact]
    public void Lists_of_the_file_replace_and_its_cut_ins_are_added()
    {
        folder.Write(SpecialCards.PATH_JSON, """{ "LevelZeroMonsters": [7], "FrameCard10000010": null, "SameCutins": { "89631139": [], "3": [4] } }""");
        Assert.True(SpecialCards.IsLevelZeroMonster(new Card { Id = 7 }));
        Assert.False(SpecialCards.IsLevelZeroMonster(new Card { Id = 1686814 }));
        Assert.Equal(SpecialCards.CardFrameType.Normal, SpecialCards.GetFrameType(new Card { Id = 10000010 }));
        Assert.Equal(89631155, SpecialCards.GetOriginalCutinCode(89631155));
        Assert.Equal(3, SpecialCards.GetOriginalCutinCode(4));
        Assert.Equal(99585850, SpecialCards.GetOriginalCutinCode(99585851));
    }

    [Theory]
    [InlineData("{ \"LevelZeroMonsters\": [")]
    [InlineData("{ \"LevelZeroMonsters\": \"seven\" }")]
    [InlineData("[1, 2]")]
    [InlineData("null")]
    [InlineData("")]
    public void An_unusable_file_is_left_alone_and_counts_as_none(string text)
    {
        folder.Write(SpecialCards.PATH_JSON, text);
        Assert.True(SpecialCards.IsLevelZeroMonster(new Card { Id = 1686814 }));
        Assert.Equal(text, folder.Read(SpecialCards.PATH_JSON));
    }
}
