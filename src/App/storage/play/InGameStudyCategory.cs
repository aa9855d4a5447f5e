/// <summary>What a day of study consists of, by its stored code; also the axes of the radar chart.</summary>
public enum InGameStudyCategory
{
    Reading = 1010000,
    FirstLooking_R = 1020000,
    FirstLooking_L = 1021000,
    Rhythm = 1030000,
    Listening = 1040000,
}
