using System.Buffers;
using System.IO.MemoryMappedFiles;

namespace Corvane3.Engine.Sound;

/// <summary>The bytes of a file, which the system reads when they are used. They are freed when nothing refers to them any more.</summary>
internal sealed unsafe class MappedFile : MemoryManager<byte>
{
    private readonly MemoryMappedViewAccessor view;
    private readonly int length;

    public MappedFile(string path)
    {
        using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        if (stream.Length is 0 or > int.MaxValue) throw new InvalidDataException($"{path} has {stream.Length} bytes.");
        length = (int)stream.Length;
        using var file = MemoryMappedFile.CreateFromFile(stream, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: true);
        view = file.CreateViewAccessor(0, length, MemoryMappedFileAccess.Read);
    }

    public override Span<byte> GetSpan() => new((byte*)view.SafeMemoryMappedViewHandle.DangerousGetHandle() + view.PointerOffset, length);

    public override MemoryHandle Pin(int elementIndex = 0) =>
        new((byte*)view.SafeMemoryMappedViewHandle.DangerousGetHandle() + view.PointerOffset + elementIndex, pinnable: this);

    public override void Unpin()
    {
        // It never moves.
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing) view.Dispose();
    }
}
