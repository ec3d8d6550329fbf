namespace Kestrel.Duel.Recipe;

public enum TunerRole { None, Tuner, NonTuner }
