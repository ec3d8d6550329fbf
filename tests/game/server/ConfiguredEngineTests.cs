using System.Runtime.InteropServices;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

public sealed class ConfiguredEngineTests
{
    [Theory]
    [InlineData("", null, "")]
    [InlineData("missing.so", true, "cannot be loaded")]
    [InlineData("junk.so", true, "cannot be loaded")]
    [InlineData("other.so", true, "is no rules engine")]
    [InlineData("other.so", null, "has not been asked")]
    [InlineData("other.so", false, "")]
    [InlineData("//server/share/other.so", true, "lies on another computer")]
    [InlineData(@"\\server\share\other.so", true, "lies on another computer")]
    public void A_library_is_tried_if_the_player_allows_it_and_the_managed_engine_is_the_fallback(string library, bool? isAllowed, string problem)
    {
        if (problem.Length > 0) LoggedErrors.Expect(problem);
        using var folder = new TestFolder();
        File.WriteAllText(folder.Data.PathOf("junk.so"), "no library");
        File.Copy(Directory.GetFiles(RuntimeEnvironment.GetRuntimeDirectory(), "*clrjit.*")[0], folder.Data.PathOf("other.so"));
        var notices = 0;
        folder.Data.Notices.Shown += (_, _) => notices++;
        Config.Set(GameOptions.RulesLibrary, library);
        if (isAllowed is { } answer) RulesLibrary.In(folder.Data)!.IsAllowed = answer;
        using var engine = new ConfiguredEngine(() => folder.Data);
        using var first = engine.CreateDuel(1);
        using var second = engine.CreateDuel(2);
        Assert.Equal(problem.Length > 0 ? 1 : 0, notices);
    }

    [Fact]
    public void An_answer_does_not_come_with_the_data_folder()
    {
        using var folder = new TestFolder();
        folder.Write("a.so", "one");
        Config.Set(GameOptions.RulesLibrary, "a.so");
        RulesLibrary.In(folder.Data)!.IsAllowed = true;

        var handedOn = new DataFolder(folder.Data.Root) { TrustFile = folder.PathOf("other/trust.json") };
        handedOn.Config.Set(GameOptions.RulesLibrary, "a.so");
        Assert.Null(RulesLibrary.In(handedOn)!.IsAllowed);
    }

    [Fact]
    public void An_answer_holds_for_one_file_as_it_was()
    {
        using var folder = new TestFolder();
        folder.Write("a.so", "one");
        folder.Write("b.so", "one");
        Assert.Equal([null, true, null, null, true], new[] { Ask("a.so"), Allow("a.so"), Ask("b.so"), Replace("a.so", "two"), Replace("a.so", "one") });

        bool? Ask(string file)
        {
            Config.Set(GameOptions.RulesLibrary, file);
            return RulesLibrary.In(folder.Data)!.IsAllowed;
        }

        bool? Allow(string file)
        {
            RulesLibrary.In(folder.Data)!.IsAllowed = true;
            return Ask(file);
        }

        bool? Replace(string file, string content)
        {
            folder.Write(file, content);
            return Ask(file);
        }
    }
}
