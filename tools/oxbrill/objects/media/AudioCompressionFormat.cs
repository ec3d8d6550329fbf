namespace Oxbrill;

/// <summary>The sound formats of audio clips from version 5.</summary>
public enum AudioCompressionFormat
{
    PCM, Vorbis, ADPCM, MP3, PSMVAG, HEVAG, XMA, AAC, GCADPCM, ATRAC9,
}
