using System.Collections.Specialized;

namespace Auton;

/// <summary>Parses the query string of a URL.</summary>
public static class QueryStringParser
{
    /// <summary>Returns the pairs of a query string by name, ignoring case. A later pair replaces an earlier one of the same name.</summary>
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
