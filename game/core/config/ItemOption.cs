namespace Corvane3;

/// <summary>Declares an option that holds the id of an item. The default is the first item of its kind in the catalog.</summary>
public readonly record struct ItemOption(string Key, string Kind);
