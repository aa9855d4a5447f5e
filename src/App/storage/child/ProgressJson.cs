/// <summary>How far a child is in a course. Stage 0 finds out where to start.</summary>
public sealed class ProgressJson
{
    public int grade = 1;
    public int stage;

    /// <summary>The last change of the stage: only plays after it count towards the next.</summary>
    public long lastUpdatedAt;

    public int Grade { get => grade; set => grade = value; }

    public int Stage { get => stage; set => stage = value; }

    public DateTime LastUpdatedAt => lastUpdatedAt.FromSecondsSinceUnixEpoch();

    public void SetLastUpdatedAt(DateTime time) => lastUpdatedAt = time.ToUnixTimeSeconds();
}
