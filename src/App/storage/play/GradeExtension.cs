namespace InGame.corvane2019;

public static class GradeExtension
{
    /// <summary>The grade's letter, from A for G1; it names the folders of the grades' questions.</summary>
    public static string GetName(this Grade grade) => "ABCDEFGHIJKLMNOPQRSTUVWXYZ"[(int)grade - 1].ToString();
}
