/// <summary>The stamps on the current card. A new child's card lacks only one.</summary>
public sealed class OperaStampCard
{
    public int StampCnt = 6;
}
