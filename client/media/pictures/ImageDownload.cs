using System.Runtime.InteropServices;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3.Utility;

/// <summary>The member of <see cref="Tools"/> that fetches pictures from the web.</summary>
public static class ImageDownload
{
    private const long MaxFileSize = 8 << 20;

    /// <summary>Larger pictures are made smaller at once: news and avatars are shown small, and a file of 50 kilobytes can take 64 megabytes.</summary>
    private const int MaxSide = 2048;

    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(30);

    private static string UserAgent => $"Corvane3/{Program.Version} ({RuntimeInformation.OSDescription}); GlyphmoorEngine/{Program.Version}";

    extension(Tools)
    {
        /// <summary>Logs a failed download and returns null. Throws only when canceled, which the end of the program does too.</summary>
        public static async Task<Texture?> DownloadImageAsync(string address, CancellationToken token = default)
        {
            var call = new WebCall(address)
            {
                Headers = { ["User-Agent"] = UserAgent }, SizeLimit = MaxFileSize, TimeLimit = Timeout, AsksStranger = true,
            };
            var answer = await Web.Send(call, token);
            if (answer.Failure == WebFailure.Canceled) throw new OperationCanceledException(token);
            var texture = answer.Succeeded ? await Task.Run(() => Texture.Decode(address, answer.Bytes, maxSide: MaxSide), token) : null;
            token.ThrowIfCancellationRequested();
            if (texture is null) Log.Error($"Image [{address}]: {(answer.Succeeded ? "The answer is not a picture." : answer.Error)}");
            return texture;
        }
    }
}
