using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Engine.Packs;

/// <summary>
/// Puts cosmetic things into the scene: effects, figures, mats. Whatever is missing or broken gets a <see cref="StandIn"/> whose timeline has ended, and one
/// line in the log, so callers need no check.
/// </summary>
public sealed class SceneAssets
{
    private readonly AssetCatalog catalog;
    private readonly ViewLibrary views;
    private readonly HashSet<string> reported = [];

    /// <summary>The catalog finds our own views from now on, behind those of its sources.</summary>
    public SceneAssets(AssetCatalog catalog, ViewLibrary views)
    {
        this.catalog = catalog;
        this.views = views;
        catalog.Makes(address => views.Has(address) ? views.Template(address) : null);
    }

    /// <summary>A new copy below a parent or outside of every tree.</summary>
    public Node Make(string address, Node? parent = null)
    {
        try
        {
            if (catalog.Load<NodeTemplate>(address) is { } template) return views.Builder.Build(template, parent, isForeign: true);
        }
        catch (ViewException problem)
        {
            if (reported.Add(address)) Log.Error($"{address} cannot be built: {problem.Message}");
        }
        return StandIn.Make(Path.GetFileNameWithoutExtension(address), parent);
    }
}
