namespace Corvane3.Data;

/// <summary>A file of which only so many bytes may be read, wherever they lie. To read more fails with an <see cref="InvalidDataException"/>.</summary>
internal sealed class BoundedFile(FileStream file, long left) : Stream
{
    public long Left { get; set; } = left;

    public override bool CanRead => true;

    public override bool CanSeek => true;

    public override bool CanWrite => false;

    public override long Length => file.Length;

    public override long Position { get => file.Position; set => file.Position = value; }

    public override int Read(Span<byte> buffer)
    {
        var read = file.Read(buffer);
        Left -= read;
        return Left >= 0 ? read : throw new InvalidDataException("Too much of the file would have to be read.");
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override long Seek(long offset, SeekOrigin origin) => file.Seek(offset, origin);

    public override void Flush() { }

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        file.Dispose();
        base.Dispose(disposing);
    }
}
