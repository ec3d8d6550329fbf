namespace Oxbrill;

/// <summary>The sound formats of audio clips before version 5.</summary>
public enum FMODSoundType
{
    UNKNOWN, ACC, AIFF, ASF, AT3, CDDA, DLS, FLAC, FSB, GCADPCM, IT, MIDI, MOD, MPEG, OGGVORBIS, PLAYLIST, RAW, S3M, SF2, USER, WAV, XM,
    XMA, VAG, AUDIOQUEUE, XWMA, BCWAV, AT9, VORBIS, MEDIA_FOUNDATION,
}
