/// <summary>The stamps on the current card.</summary>
public sealed class OperaStampCard
{
    public int StampCnt = Defines.NEWBIE_STAMP_COUNT;
}
