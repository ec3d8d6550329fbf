namespace Corvane3.Data;

/// <summary>A pack that was released. Its full name begins with the date.</summary>
public sealed record PackName(string fullName, string shortName, int year, int month, int day);
