namespace Corvane3;

/// <summary>Declares an option: its key in the configuration, its type and its default. <see cref="Config"/> reads and changes it.</summary>
public readonly record struct Option<T>(string Key, T Default);
