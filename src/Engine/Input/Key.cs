namespace Engine;

/// <summary>A key of the computer's keyboard by its name ("a", "return", "escape", "left"), as the layout has it.</summary>
public readonly record struct Key(string Name, bool Shift = false, bool Control = false, bool IsRepeat = false);
