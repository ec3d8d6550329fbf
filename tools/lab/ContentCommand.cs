/*
 * Runs the content builder over the source tree's content folder and turns its outcome into
 * console lines and an exit code.
 */
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Builds cards, decks and packs from their texts.</summary>
public sealed class ContentCommand : ILabCommand
{
    public string Name => "content";

    public string Help => "[--out FOLDER]  builds the data from content/, and names each mistake in it";

    public int Run(LabArguments arguments)
    {
        var builder = new ContentBuilder(Places.Content, arguments.Option("out") ?? Places.BuiltContent);
        IReadOnlyList<ContentException> problems;
        // Mistakes in the content come back as a list, so one run reports them together. A failure
        // to read or write ends the run here as a usage error.
        try { problems = builder.Build(); }
        catch (IOException failure) { throw new LabUsageException(failure.Message); }
        foreach (var problem in problems) Console.Error.WriteLine($"content/{problem}");
        if (problems.Count > 0) return 1;
        Console.WriteLine($"{builder.CardCount} cards, in {builder.DataFolder}");
        return 0;
    }
}
