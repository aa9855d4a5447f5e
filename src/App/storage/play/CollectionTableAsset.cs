using Corvane2018.Lib;

/// <summary>Which button of the collection led to the play.</summary>
public sealed class CollectionTableAsset : Singleton<CollectionTableAsset>
{
    public enum SELECT_COLLECTION
    {
        /// <summary>The day's new step.</summary>
        FIRST,

        /// <summary>One that the child chose to play again.</summary>
        SECOND,
    }

    public SELECT_COLLECTION selectCollection { get; set; }
}
