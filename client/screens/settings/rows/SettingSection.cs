namespace Corvane3.UI;

/// <summary>Rows under one heading. The heading is a source text.</summary>
public sealed record SettingSection(string Heading, params Setting[] Rows);
