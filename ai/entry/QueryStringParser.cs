using System.Collections.Specialized;

namespace Auton;

/// <summary>Reads what stands behind the question mark of an address.</summary>
public static class QueryStringParser
{
    /// <summary>Names have no letter case. A later pair replaces an earlier one of the same name.</summary>
    public static NameValueCollection ParseQueryString(string? query)
    {
        var pairs = new NameValueCollection(StringComparer.OrdinalIgnoreCase);
        foreach (var pair in (query ?? "").Split('&'))
        {
            var parts = pair.Split('=');
            if (parts.Length > 1) pairs[Uri.UnescapeDataString(parts[0])] = Uri.UnescapeDataString(parts[1]);
        }
        return pairs;
    }
}
