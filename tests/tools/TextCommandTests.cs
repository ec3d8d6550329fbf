using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

public class TextCommandTests
{
    [Fact]
    public void An_empty_folder_becomes_a_data_folder_and_then_stays_as_it_is()
    {
        using var folder = new TestFolder();
        Run(folder);
        Assert.Contains("Data/config.conf", Files(folder).Keys);
        var before = Files(folder);
        Run(folder);
        Assert.Equal(before, Files(folder));
    }

    private static void Run(TestFolder folder) =>
        Assert.Equal(0, new TextCommand().Run(new LabArguments(["A new text", "--data", folder.Data.Root])));

    private static SortedDictionary<string, string> Files(TestFolder folder) =>
        new(Directory.EnumerateFiles(folder.Data.Root, "*", SearchOption.AllDirectories)
            .ToDictionary(path => Path.GetRelativePath(folder.Data.Root, path).Replace('\\', '/'), File.ReadAllText));
}
