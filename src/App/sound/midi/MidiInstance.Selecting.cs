/*
 * Filters the song's channel and system lists into what a play between two times must send, and
 * what was set before its start. The WhilePlaying methods select per channel, join the channels,
 * add system messages and sort; PlayChannelsQuietly queues the result. The BeforePlay methods
 * collect earlier voice and system messages without reading noteMessages, and
 * setSettingMessagesBeforePlayChannel sends these at once, before that queue is filled. FindAll
 * builds new lists, so selecting leaves the song unchanged.
 */
namespace quenteralMidi;

/// <summary>Which messages a play takes, and those before it that still hold.</summary>
public sealed partial class MidiInstance
{
    /// <summary>A key that is let go just at the end is let go.</summary>
    public List<MidiMessage> getNoteMessagesWhilePlayingChannel(MusicTime start, MusicTime end, int channel) =>
        Channels[channel].noteMessages.FindAll(message => message.time >= start && (message.time < end || (message is NoteOff && message.time <= end)));

    /// <summary>
    /// Both bounds are included: with an end at beat 8, a message at exactly 8 is taken, while a
    /// NoteOn at 8 is not.
    /// </summary>
    public List<MidiMessage> getVoiceMessagesWhilePlayingChannel(MusicTime start, MusicTime end, int channel) =>
        Channels[channel].voiceMessages.FindAll(message => message.time >= start && message.time <= end);

    /// <summary>
    /// Each channel's voice messages come before its notes. Nothing is sorted by time yet.
    /// </summary>
    public List<MidiMessage> getChannelMessagesWhilePlayingChannel(MusicTime start, MusicTime end, params IReadOnlyList<int> channels) =>
        [.. channels.SelectMany(channel => getVoiceMessagesWhilePlayingChannel(start, end, channel).Concat(getNoteMessagesWhilePlayingChannel(start, end, channel)))];

    public List<SystemMessage> getSystemMessagesWhilePlaying(MusicTime start, MusicTime end) =>
        SystemMessages.FindAll(message => message.time >= start && message.time <= end);

    /// <summary>
    /// The play looks only at the head of its queue, so a late message in front would hold back
    /// earlier ones. Order is stable: messages that compare equal keep channel messages before
    /// system ones.
    /// </summary>
    public List<MidiMessage> getSortedMessagesWhilePlayingChannel(MusicTime start, MusicTime end, params IReadOnlyList<int> channels) =>
        [.. getChannelMessagesWhilePlayingChannel(start, end, channels).Concat(getSystemMessagesWhilePlaying(start, end)).Order()];

    public List<MidiMessage> getSortedMessagesWhilePlayingAllChannel(MusicTime start, MusicTime end) => getSortedMessagesWhilePlayingChannel(start, end, AllChannels);

    /// <summary>
    /// Strictly before: a message at exactly start belongs to the play itself, so it is not sent
    /// twice.
    /// </summary>
    public List<SystemMessage> getSystemMessagesBeforePlay(MusicTime start) => SystemMessages.FindAll(message => message.time < start);

    public List<MidiMessage> getVoiceMessagesBeforePlayChannel(MusicTime start, int channel) => Channels[channel].voiceMessages.FindAll(message => message.time < start);

    /// <summary>Channels that do not exist are passed over.</summary>
    public List<MidiMessage> getSortedSettingMessagesBeforePlayChannel(MusicTime start, params IReadOnlyList<int> channels) =>
        [.. channels.Where(AllChannels.Contains).SelectMany(channel => getVoiceMessagesBeforePlayChannel(start, channel)).Concat(getSystemMessagesBeforePlay(start)).Order()];

    public List<MidiMessage> getSortedSettingMessagesBeforePlayAllChannel(MusicTime start) => getSortedSettingMessagesBeforePlayChannel(start, AllChannels);

    /// <summary>Tells the synthesizer at once what the song has set before this time.</summary>
    public void setSettingMessagesBeforePlayChannel(MusicTime start, params IReadOnlyList<int> channels)
    {
        // Defaults go first, so that the song's own earlier settings override them.
        foreach (var message in DefaultSettingMessages.Concat(getSortedSettingMessagesBeforePlayChannel(start, channels)))
            sendMessage(message);
    }

    public void setSettingMessagesBeforePlayAllChannel(MusicTime start) => setSettingMessagesBeforePlayChannel(start, AllChannels);
}
