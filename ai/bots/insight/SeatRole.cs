namespace Kestrel.Bot;

public enum SeatRole { Player, Observer }
