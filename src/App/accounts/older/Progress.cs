using System.Globalization;

namespace Corvane2018.UserData;

/// <summary>How far a child was in a course, in the earlier record.</summary>
[Obsolete("UserInfoクラスではProgressクラスを外部から直接参照する必要は無いためUserInfoクラスに任せています")]
public sealed class Progress
{
    public int _grade = 1;
    public int _stage;
    public string _lastUpdatedAt = "";

    public int Grade { get => _grade; set => Set(ref _grade, value); }

    public int Stage { get => _stage; set => Set(ref _stage, value); }

    /// <summary>Never changed is the earliest time there is.</summary>
    public System.DateTime LastUpdatedAt => System.DateTime.TryParse(_lastUpdatedAt, CultureInfo.InvariantCulture, out var time) ? time : System.DateTime.MinValue;

    private void Set(ref int value, int changed)
    {
        if (value == changed)
            return;
        _lastUpdatedAt = DateTime.Now.ToString(CultureInfo.InvariantCulture);
        value = changed;
    }
}
