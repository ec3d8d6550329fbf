using Corvane3.Data;

namespace Corvane3.IO;

/// <summary>The resources of the running program. See <see cref="ResourceLayer"/>.</summary>
public static class ResourceManager
{
    private static ResourceLayer Layer => DataFolder.Current.GameData.Resources;

    [Contract] public static Task InitializeAsync() => Layer.InitializeAsync();

    [Contract] public static List<string> GetTextsByExtensions(IEnumerable<string> endings, params IEnumerable<string> exclude) =>
        Layer.GetTextsByExtensions(endings, exclude);

    public static List<string> GetAllIniTexts() => Layer.GetAllIniTexts();

    [Contract] public static List<string> GetAllCdbInZipPaths() => Layer.GetAllCdbInZipPaths();

    public static bool CardHasOverFrame(int code) => Layer.CardHasOverFrame(code);

    public static bool CardHasPicture(int code) => Layer.CardHasPicture(code);

    [Contract] public static bool CardHasVideo(int code) => Layer.CardHasVideo(code);

    public static void ClearCardVideos() => Layer.ClearCardVideos();

    /// <summary>The bytes of a picture file, or none. So do the four below.</summary>
    public static Task<byte[]?> GetCardIllustAsync(int code, CancellationToken token = default) => Layer.GetCardIllustAsync(code, token);

    public static Task<byte[]?> GetCardCloseupAsync(int code, CancellationToken token = default) => Layer.GetCardCloseupAsync(code, token);

    public static Task<byte[]?> GetCardOverFrameAsync(int code, CancellationToken token = default) => Layer.GetCardOverFrameAsync(code, token);

    public static Task<byte[]?> GetCardOverFrame2Async(int code, CancellationToken token = default) => Layer.GetCardOverFrame2Async(code, token);

    public static Task<byte[]?> GetCardImageAsync(int code, CancellationToken token = default) => Layer.GetCardImageAsync(code, token);
}
