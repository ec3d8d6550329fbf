using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Views from the game's own files, a frame after they were asked for. Old addresses with an ending lead to the same files.</summary>
public sealed class LibraryViews(ViewLibrary library) : IViewSource
{
    private const string Ending = ".prefab";

    public async Task<Node> MakeAsync(string address)
    {
        await Frame.Next();
        return library.Make(NameOf(address));
    }

    public bool Has(string address) => library.Has(NameOf(address));

    private static string NameOf(string address) => address.EndsWith(Ending, StringComparison.Ordinal) ? address[..^Ending.Length] : address;
}
