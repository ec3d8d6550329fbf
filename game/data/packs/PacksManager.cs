namespace Corvane3.Data;

/// <summary>The packs of the running program. See <see cref="PackCatalogue"/>.</summary>
public static class PacksManager
{
    /// <summary>Newest first.</summary>
    public static IReadOnlyList<PackName> packs => DataFolder.Current.GameData.Packs.Packs;
}
