namespace Workshop;

public static class Steps
{
    public static IReadOnlyList<Step> All { get; } =
    [
        new Fonts(),
        new Pictures(),
        new Bundles(),
        new Signs(),
        new Tables(),
        new SightReading(),
        new Piano(),
        new Instruments(),
        new Tunes(),
        new ServerTexts(),
        new Databases(),
        new Stages(),
        new Texts(),
    ];
}
