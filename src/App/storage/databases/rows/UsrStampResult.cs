/// <summary>A day on which the day's stamp was earned.</summary>
public class UsrStampResult
{
    public UsrStampResult()
    {
    }

    public UsrStampResult(long finishedAtDate) => this.finishedAtDate = finishedAtDate;

    public long finishedAtDate { get; set; }

    public DateTime FinishedAtDate => finishedAtDate.FromSecondsSinceUnixEpoch();
}
