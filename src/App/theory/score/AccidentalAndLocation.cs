namespace QuenteralMusicalScore;

/// <summary>A sign on the staff: its step counted upwards from the bottom line.</summary>
public record struct AccidentalAndLocation(AccidentalType accidental, int location);
