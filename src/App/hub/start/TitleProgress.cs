/*
 * Logs loading progress, with a decimal point whatever the device's language.
 */
using System.Globalization;
using Corvane2018.Sequence;
using Engine;

namespace Corvane2018.StartMenu;

public sealed class TitleProgress : IProgress
{
    public void Progress(float progress) => Log.Line("loading..." + progress.ToString(CultureInfo.InvariantCulture));
}
