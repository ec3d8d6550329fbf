using System.Security.Cryptography;
using System.Text;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Utility;

namespace Corvane3;

/// <summary>The avatars of the platform's users. Each is fetched once a run; the copy on disk serves when its download fails.</summary>
public sealed class PlatformAvatars(Quillnet platform)
{
    public const int AVATAR_SIZE = 256;
    private const string Folder = "Picture/QuillnetAvatars/";

    private readonly Dictionary<string, Task<string?>> cachedAvatarAddress = [];
    private readonly Dictionary<string, Task<Texture?>> cachedAvatars = [];

    /// <summary>Null if the user has none. Throws only when canceled; the download then goes on for others.</summary>
    public async Task<Texture?> GetAvatarAsync(string userName, CancellationToken token = default)
    {
        if (userName == "") return null;
        var address = await Cached(cachedAvatarAddress, userName, () => platform.GetAvatarAddress(userName));
        token.ThrowIfCancellationRequested();
        var picture = await AtAddress(address);
        token.ThrowIfCancellationRequested();
        return picture;
    }

    public async Task<Texture?> AtAddress(string? address) => string.IsNullOrEmpty(address) ? null : await Cached(cachedAvatars, address, () => Load(address));

    /// <summary>A fetch that has brought nothing is tried again by the next caller.</summary>
    private static Task<T?> Cached<T>(Dictionary<string, Task<T?>> cache, string key, Func<Task<T?>> fetch) where T : class =>
        cache.TryGetValue(key, out var known) && known is { IsCompleted: false } or { IsCompletedSuccessfully: true, Result: not null }
            ? known
            : cache[key] = fetch();

    private static async Task<Texture?> Load(string address)
    {
        // Many addresses end in the same file name.
        var path = DataFolder.Current.PathOf($"{Folder}{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address)))}.png");
        var picture = await Tools.DownloadImageAsync(address);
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
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The avatar cache {path} cannot be used: {failure.Message}");
        }
        return picture;
    }
}
