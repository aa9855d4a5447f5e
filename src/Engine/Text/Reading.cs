namespace Engine;

/// <summary>Small kana above the letters from <paramref name="First"/> up to, not including, <paramref name="End"/>.</summary>
internal readonly record struct Reading(int First, int End, string Text);
