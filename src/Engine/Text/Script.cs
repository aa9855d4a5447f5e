namespace Engine;

/// <summary>The kinds of Japanese writing. Where one follows another, a new word is likely to begin.</summary>
internal enum Script
{
    Other,
    Hiragana,
    Katakana,
    Kanji,
    Latin,
}
