using System.Reflection;
using Corvane3.Engine.Views;

namespace Corvane3.Tools.Lab;

/// <summary>The game's views, with all classes that they may name: the engine's, the client's, and those of lab scenes.</summary>
internal static class LabViews
{
    public static ViewLibrary Open()
    {
        var views = new ViewLibrary(new ClassRegistry(Assembly.Load("Glyphmoor"), typeof(LabViews).Assembly)) { NoticesChanges = true };
        Media.GameAssets.ShowPictures(views);
        return views;
    }

    /// <summary>A file as it lies in the source tree, for messages that an editor can follow.</summary>
    public static string PathOf(string file) =>
        Path.GetRelativePath(Directory.GetCurrentDirectory(), Path.Combine(Corvane3.Engine.Content.PathOf("views"), file));
}
