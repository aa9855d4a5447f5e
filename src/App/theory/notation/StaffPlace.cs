namespace InGame.corvane2018;

/// <summary>How a note is written on its staff: its steps above the middle line, and whether its own sign, a natural one too, stands before it.</summary>
public readonly record struct StaffPlace(int Step, bool HasSign);
