/// <summary>When a child is reminded to study: one row for weekdays (0), one for holidays (1).</summary>
public class AccAccountUserAlarm
{
    public AccAccountUserAlarm()
    {
    }

    public AccAccountUserAlarm(string user_id, int is_on, int alarm_type, int hour, int minutes) =>
        (this.user_id, this.is_on, this.alarm_type, this.hour, this.minutes) = (user_id, is_on, alarm_type, hour, minutes);

    public string user_id { get; set; } = "";

    public int is_on { get; set; }

    public int alarm_type { get; set; }

    public int hour { get; set; }

    public int minutes { get; set; }

    public bool IsOn => is_on == 1;
}
