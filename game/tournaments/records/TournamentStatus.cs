namespace Kestrel.Tournament;

public enum TournamentStatus { Running, Finished }
