namespace bresvaldiLib;

/// <summary>How the degrees of chords are counted: 5 or Ⅴ.</summary>
public enum NumberLanguage
{
    arabic,
    roman,
}
