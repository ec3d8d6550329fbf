using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Corvane3.Net;

/// <summary>A duel server that a card pack announces in an ".ini" file.</summary>
public sealed record MobileServerConfig(string ServerName, string ServerDesc, string ServerHost, string ServerPort)
{
    private const string Section = "[ArcanMobileAddServer]";

    /// <summary>False unless the text names a server with a host and a numeric port. Of repeated keys the last one holds.</summary>
    public static bool TryParse(string text, [NotNullWhen(true)] out MobileServerConfig? config)
    {
        var values = new Dictionary<string, string>();
        var isInSection = false;
        foreach (var line in text.Replace("\r", "").Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line is ['[', .., ']']) isInSection = line.Equals(Section, StringComparison.OrdinalIgnoreCase);
            else if (isInSection && line.Split('=', 2, StringSplitOptions.TrimEntries) is [var key, var value]) values[key] = value;
        }
        var read = new MobileServerConfig(Value(nameof(ServerName)), Value(nameof(ServerDesc)), Value(nameof(ServerHost)), Value(nameof(ServerPort)));
        config = read.ServerName != "" && read.ServerHost != "" && int.TryParse(read.ServerPort, CultureInfo.InvariantCulture, out _) ? read : null;
        return config is not null;

        string Value(string key) => values.GetValueOrDefault(key, "");
    }

    public override string ToString() => $"ServerName: {ServerName}, Desc: {ServerDesc}, Host: {ServerHost}, Port: {ServerPort}";
}
