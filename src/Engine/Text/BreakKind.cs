namespace Engine;

/// <summary>How well a line may end at a place, from worst to best.</summary>
internal enum BreakKind
{
    Never,

    /// <summary>Within a word.</summary>
    Anywhere,

    /// <summary>Probably between two words.</summary>
    Word,

    /// <summary>At a space.</summary>
    Phrase,

    /// <summary>Behind a comma.</summary>
    Clause,

    Sentence,

    /// <summary>A line break of the text itself.</summary>
    Line,
}
