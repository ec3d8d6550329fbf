using System.Security.Cryptography;
using System.Text;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Media;
using Corvane3.Net;
using Corvane3.Utility;

namespace Corvane3;

/// <summary>
/// The avatars of the platform's users. Each is fetched once, as long as not hundreds of others come after it; the copy on disk serves when its download fails.
/// </summary>
public sealed class PlatformAvatars(Quillnet platform)
{
    public const int AVATAR_SIZE = 256;
    private const string Folder = "Picture/QuillnetAvatars/";

    /// <summary>The list of running duels can name new users every moment, whose avatars would fill the memory and the disk.</summary>
    private const int MaxKnown = 200, MaxFiles = 500;

    /// <summary>A small file can take much memory until its picture has been made smaller.</summary>
    private const int MaxAtOnce = 4;

    private readonly ConcurrencyLimiter turns = new(MaxAtOnce);
    private readonly Dictionary<string, Task<string?>> cachedAvatarAddress = [];
    private readonly Dictionary<string, Task<Texture?>> cachedAvatars = [];

    /// <summary>Null if the user has none. Throws only when canceled; the download then goes on for others.</summary>
    public async Task<Texture?> GetAvatarAsync(string userName, CancellationToken token = default)
    {
        if (userName == "") return null;
        if (Known(userName) is { } known) return known;
        Task<Texture?> picture;
        using (await turns.Enter(priority: false, token))
        {
            var address = await Cached(cachedAvatarAddress, userName, () => platform.GetAvatarAddress(userName));
            // A user's slow server has one turn at most, however many wait for the same picture.
            var hasTurn = cachedAvatars.GetValueOrDefault(address ?? "") is { IsCompleted: false };
            picture = AtAddress(address);
            if (!hasTurn) await picture;
        }
        await picture;
        token.ThrowIfCancellationRequested();
        return picture.Result;
    }

    public async Task<Texture?> AtAddress(string? address) => string.IsNullOrEmpty(address) ? null : await Cached(cachedAvatars, address, () => Load(address));

    private Texture? Known(string userName) =>
        cachedAvatarAddress.GetValueOrDefault(userName) is { IsCompletedSuccessfully: true, Result: { } address }
        && cachedAvatars.GetValueOrDefault(address) is { IsCompletedSuccessfully: true } avatar ? avatar.Result : null;

    /// <summary>A fetch that has brought nothing is tried again by the next caller.</summary>
    private static Task<T?> Cached<T>(Dictionary<string, Task<T?>> cache, string key, Func<Task<T?>> fetch) where T : class
    {
        if (cache.TryGetValue(key, out var known) && known is { IsCompleted: false } or { IsCompletedSuccessfully: true, Result: not null }) return known;
        if (cache.Count >= MaxKnown) cache.Clear();
        return cache[key] = fetch();
    }

    private async Task<Texture?> Load(string address)
    {
        // Many addresses end in the same file name.
        var path = DataFolder.Current.PathOf($"{Folder}{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address)))}.png");
        var picture = await Tools.DownloadImageAsync(platform.Addresses.Picture(address));
        return await Task.Run(() => ScaleAndCache(picture, path));
    }

    private static Texture? ScaleAndCache(Texture? picture, string path)
    {
        try
        {
            if (picture is null) return File.Exists(path) ? Texture.Decode(path, File.ReadAllBytes(path)) : null;
            picture = TextureProcessor.CropToHead(picture);
            if (picture.Width > AVATAR_SIZE) picture = TextureProcessor.Scale(picture, AVATAR_SIZE, AVATAR_SIZE);
            SafeFile.Write(path, picture.WritePng);
            DropOldFiles(Path.GetDirectoryName(path)!);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The avatar cache {path} cannot be used: {failure.Message}");
        }
        return picture;
    }

    private static void DropOldFiles(string folder)
    {
        var files = new DirectoryInfo(folder).GetFiles("*.png");
        if (files.Length <= MaxFiles) return;
        foreach (var file in files.OrderByDescending(file => file.LastWriteTimeUtc).Skip(MaxFiles / 2)) file.Delete();
    }
}
