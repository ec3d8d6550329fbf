using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>
/// Views from the game's own files, a frame after they were asked for: to read and to make a large one at once would hold back the picture. Old addresses
/// with an ending lead to the same files.
/// </summary>
public sealed class LibraryViews(ViewLibrary library) : IViewSource
{
    private const string Ending = ".prefab";

    public async Task<Node> MakeAsync(string address)
    {
        var name = NameOf(address);
        library.Template(name);
        await Frame.Next();
        return library.Make(name);
    }

    public bool Has(string address) => library.Has(NameOf(address));

    private static string NameOf(string address) => address.EndsWith(Ending, StringComparison.Ordinal) ? address[..^Ending.Length] : address;
}
