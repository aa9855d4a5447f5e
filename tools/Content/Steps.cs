/*
 * Lists the steps that build the content. Songs stands before Bundles, which names the output of
 * Songs among its inputs.
 */
namespace Workshop;

public static class Steps
{
    public static IReadOnlyList<Step> All { get; } =
    [
        new Fonts(),
        new Pictures(),
        new Signs(),
        new Tables(),
        new SightReading(),
        new Piano(),
        new Instruments(),
        new Tunes(),
        new ServerTexts(),
        new Songs(),
        new Bundles(),
        new Databases(),
        new Stages(),
        new Texts(),
    ];
}
