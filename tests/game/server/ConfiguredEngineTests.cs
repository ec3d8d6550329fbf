using System.Runtime.InteropServices;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

public sealed class ConfiguredEngineTests
{
    [Theory]
    [InlineData("", 0)]
    [InlineData("missing.so", 1)]
    [InlineData("junk.so", 1)]
    [InlineData("other.so", 1)] // a real library, but no rules engine
    public void A_named_library_is_tried_and_the_managed_engine_is_the_fallback(string library, int expectedNotices)
    {
        if (library.Length > 0) LoggedErrors.Expect("The rules library cannot be used");
        using var folder = new TestFolder();
        File.WriteAllText(folder.Data.PathOf("junk.so"), "no library");
        File.Copy(Directory.GetFiles(RuntimeEnvironment.GetRuntimeDirectory(), "*clrjit.*")[0], folder.Data.PathOf("other.so"));
        var notices = 0;
        folder.Data.Notices.Shown += (_, _) => notices++;
        Config.Set("RulesLibrary", library);
        using var engine = new ConfiguredEngine(() => folder.Data);
        using var first = engine.CreateDuel(1);
        using var second = engine.CreateDuel(2);
        Assert.Equal(expectedNotices, notices);
    }
}
