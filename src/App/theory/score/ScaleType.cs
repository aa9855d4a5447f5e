/*
 * Lists the modes for which ScaleTypeInformation holds names, steps and triads.
 */
namespace QuenteralMusicalScore;

public enum ScaleType
{
    major,
    minor,
    harmonicMinor,
}
