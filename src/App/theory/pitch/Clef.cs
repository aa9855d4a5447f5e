/// <summary>Clefs of the older staffs. On their middle lines stand B, D, A and middle C.</summary>
public enum Clef
{
    G,
    F,
    C,
    CenterC,
}
