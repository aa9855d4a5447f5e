/*
 * Controller numbers as they are sent: ControlChange casts them straight to a data byte.
 */
namespace quenteralMidi;

public enum ControlChangeEnum : byte
{
    bankSelect = 0,
    footController = 4,
    channelVolume = 7,
}
