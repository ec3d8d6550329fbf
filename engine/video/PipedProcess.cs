using System.ComponentModel;
using System.Diagnostics;

namespace Corvane3.Engine.Video;

/// <summary>A program that writes into a pipe for us. It ends with this object, and otherwise with the pipe, whatever becomes of the game.</summary>
internal sealed class PipedProcess : IDisposable
{
    private readonly Process process;
    private readonly CancellationTokenRegistration end;
    private readonly MemoryLimit limit;
    private volatile string complaint = "it has no picture";

    public PipedProcess(string name, IEnumerable<string> words, MemoryLimit limit, CancellationToken over)
    {
        this.limit = limit;
        process = new Process { StartInfo = new(name, words) { RedirectStandardOutput = true, RedirectStandardError = true, CreateNoWindow = true } };
        process.ErrorDataReceived += (_, line) => complaint = line.Data ?? complaint;
        process.Start();
        process.BeginErrorReadLine(); // a full pipe of complaints would stop it
        end = over.Register(process.Kill);
        limit.Add(this);
    }

    /// <summary>In bytes; 0 when the program has ended.</summary>
    public long Memory
    {
        get
        {
            try
            {
                process.Refresh();
                return process.WorkingSet64;
            }
            catch (Exception over) when (over is InvalidOperationException or Win32Exception)
            {
                return 0;
            }
        }
    }

    public string ReadLine() => process.StandardOutput.ReadLine() ?? throw Failure();

    /// <summary>Waits until the bytes are there; fails when the program ends before.</summary>
    public void Read(Span<byte> bytes)
    {
        if (process.StandardOutput.BaseStream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) < bytes.Length) throw Failure();
    }

    /// <summary>Ends the program early. Whoever reads from it hears the reason.</summary>
    public void End(string reason)
    {
        complaint = reason;
        process.Kill();
    }

    public void Dispose()
    {
        limit.Remove(this);
        end.Dispose();
        process.Kill();
        process.Dispose();
    }

    private InvalidDataException Failure()
    {
        process.WaitForExit(); // all its words are here then
        return new InvalidDataException(complaint);
    }
}
