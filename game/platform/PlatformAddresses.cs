namespace Corvane3.Net;

/// <summary>The addresses of the platform's services. A setting without a scheme means https; a missing one gives empty addresses.</summary>
public sealed class PlatformAddresses(ExternalServices services)
{
    private const int ApiPort = 444;
    private const int WatchPort = 8923;

    public string loginUrl => Api("/accounts/signin");

    public string authUrl => Api("/accounts/authUser");

    public string appsUrl => At(services.PlatformContent, "/apps.json");

    public string VexillumLflist => At(services.PlatformContent, "/zephyro-vexillum/lflist.conf");

    public string IdChangeLog => At(services.CardCodeChanges, "/api/v0/idChangelog.jsonp");

    public string Site => At(services.PlatformSite, "");

    public string SignUp => At(services.PlatformSite, "/signup");

    public string DeckCloud => At(services.DeckCloud, "");

    public string duelUrl => services.PlatformDuels;

    public int athleticPort => services.PlatformRankedPort;

    public string athleticWatchUrl =>
        ExternalServices.At(services.PlatformWatch == "" && duelUrl != "" ? $"wss://{duelUrl}:{WatchPort}" : services.PlatformWatch, "/?filter=started");

    public string userUrl(string userName) => Api($"/accounts/users/{Uri.EscapeDataString(userName)}.json");

    public string expUrl(string userName) => Api($"/zephyro/arena/user?username={Uri.EscapeDataString(userName)}");

    public string matchUrl(string arena) => Api($"/zephyro/match?arena={Uri.EscapeDataString(arena)}");

    /// <summary>The page that a news item opens. Null unless it is a web page: the address comes from outside.</summary>
    public string? NewsPage(News item)
    {
        if (!Uri.TryCreate(item.url, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https")) return null;
        var hasMoved = services.NewsHostNow != "" && page.Host.Equals(services.NewsHost, StringComparison.OrdinalIgnoreCase);
        return (hasMoved ? new UriBuilder(page) { Host = services.NewsHostNow }.Uri : page).AbsoluteUri;
    }

    /// <summary>
    /// The address of a picture that a user or the news have named, reached as securely as the platform itself. A plain one could make a device in the network
    /// of whoever sees the picture do something; hardly any of them has a certificate.
    /// </summary>
    public string Picture(string address) =>
        loginUrl.StartsWith("https:", StringComparison.OrdinalIgnoreCase) && Uri.TryCreate(address, UriKind.Absolute, out var place) && place.Scheme == "http"
            ? "https" + place.AbsoluteUri["http".Length..]
            : address;

    private string Api(string path) =>
        At(services.PlatformApi == "" || services.PlatformApi.Contains(':') ? services.PlatformApi : $"{services.PlatformApi.TrimEnd('/')}:{ApiPort}", path);

    private static string At(string service, string path) =>
        ExternalServices.At(service == "" || service.Contains("://") ? service : "https://" + service, path);
}
