/*
 * Keeps the song in lists that overlap: a note stands in its track and its channel, its two
 * messages in the channel's noteMessages, and a tempo or metre change both in a list of its own
 * and in SystemMessages. The make and change methods first test the time against the metre in
 * force, then enter the new object in its lists. The delete methods take it out of them again, and
 * DeleteMessage picks among these by type. Whoever adds a list must serve both sides.
 */
using bresvaldiLib;
using Engine;

namespace quenteralMidi;

/// <summary>The song itself: its notes and settings. What is changed during a play is heard in the next.</summary>
public sealed partial class MidiInstance
{
    private const string BeatWarning = "入力されたのbeatが現在の拍子数を超えています。nullを返します";
    private const string NoteWarning = "音符のbeatが現在の拍子数を超えています。nullを返します";

    private int IDCounter;

    /// <summary>Sent at the start of every play.</summary>
    public List<MidiMessage> DefaultSettingMessages { get; }

    public List<MidiTrack> Tracks { get; } = [];

    /// <summary>
    /// One for each entry of AllChannels; a channel number is used directly as the index.
    /// </summary>
    public IReadOnlyList<MidiChannel> Channels { get; } = [.. AllChannels.Select(_ => new MidiChannel())];

    public List<SystemMessage> SystemMessages { get; } = [];

    public List<SetTempo> Tempos { get; } = [];

    public List<TimeSignature> Rythms { get; } = [];

    /// <summary>
    /// Called from the constructor of MidiMessage, so a message that is made but never entered in
    /// the song uses up a number too.
    /// </summary>
    public int makeID() => IDCounter++;

    /// <summary>Nothing, and a warning, when a time lies beyond the beats of its bar.</summary>
    public Note? makeNote(MusicTime start, MusicTime end, int channel, int track, byte pitch, byte velocity)
    {
        // Tested before anything is made or entered, so a refused note leaves no trace in the
        // lists.
        if (!isUnderTheRythm(start) || !isUnderTheRythm(end))
            return Refuse<Note>(NoteWarning);
        var on = new NoteOn(this, start, channel, track, pitch, velocity);
        var note = new Note(on, new NoteOff(this, end, channel, track, pitch));
        // The track must exist before it is indexed on the next line.
        setTrackNumber(track);
        Tracks[track].notes.Add(note);
        Channels[channel].notes.Add(note);
        Channels[channel].noteMessages.AddRange([note.on, note.off]);
        return note;
    }

    public ProgramChange? changeTimbre(MusicTime time, int channel, int timbre)
    {
        if (!isUnderTheRythm(time))
            return Refuse<ProgramChange>(BeatWarning);
        // Always track 0; only the channel's voiceMessages hold it.
        var change = new ProgramChange(this, time, channel, timbre, 0);
        Channels[channel].voiceMessages.Add(change);
        return change;
    }

    public SetTempo? changeTempo(MusicTime time, int tempo)
    {
        if (!isUnderTheRythm(time))
            return Refuse<SetTempo>(BeatWarning);
        var change = new SetTempo(this, time, tempo);
        Tempos.Add(change);
        // Entered in both lists, as DeleteSetTempo expects to find it in both.
        SystemMessages.Add(change);
        return change;
    }

    /// <summary>Another metre until the next change. Notes on beats that its bars no longer have go; what only ends or changes there moves to the next bar.</summary>
    public TimeSignature? changeRythm(MusicTime time, int numerator, int denominator)
    {
        if (!isUnderTheRythm(time))
            return Refuse<TimeSignature>(BeatWarning);
        var change = new TimeSignature(this, time, numerator, denominator);
        // The new metre holds up to the next later change, or to Never when there is none; what
        // lies beyond keeps its own metre.
        var end = Rythms.Select(rythm => rythm.time).Where(later => later > time).Min() ?? Never;

        // A copy, because deleting a note below changes the channel lists that this query reads.
        var notes = Channels.SelectMany(channel => channel.notes).Where(note => IsInside(note.start)).ToList();
        // Going from 4/4 to 3/4, a note that starts on beat 3 goes, since beats count from 0 and 3
        // is no longer below 3.
        var gone = notes.FindAll(note => note.start.beat >= change.beat);
        foreach (var note in gone)
            note.delete();

        var others = SystemMessages.Concat(Channels.SelectMany(channel => channel.voiceMessages)).Where(message => IsInside(message.time));
        // A NoteOff of a kept note at bar 2, beat 3 moves to bar 3, beat 0 when the bar has only
        // three beats left.
        foreach (var message in notes.Except(gone).Select(note => note.off).Concat(others).Where(message => message.time.beat >= change.beat))
            message.time = new(message.time.bar + 1, 0, 0);

        // Entered only after the loop, so that the new change is not itself among the messages
        // that may be moved.
        SystemMessages.Add(change);
        Rythms.Add(change);
        // getNowRythm stops at the first change that lies later, so it needs them in order of
        // time.
        Rythms.Sort();
        return change;

        bool IsInside(MusicTime other) => other >= time && other < end;
    }

    /// <summary>
    /// Sets only the beats used for playing; the metre changes stored in the song stay as they are.
    /// </summary>
    public void setTimeSignature(Fraction signature) => _beatPlayed = TimeSignature.BeatsPerBar(signature.numerator, signature.denominator);

    public void setTrackNumber(int track)
    {
        // Fills up to and including the number: track 2 in an empty song makes three tracks.
        while (Tracks.Count <= track)
            Tracks.Add(new());
    }

    /// <summary>Beats in a bar at a time.</summary>
    public float getNowRythm(MusicTime time) => Rythms.TakeWhile(rythm => rythm.time <= time).LastOrDefault()?.beat ?? 4;

    /// <summary>
    /// Beats count from 0: in a bar of four, beat 3 passes and beat 4 does not.
    /// </summary>
    public bool isUnderTheRythm(MusicTime time) => getNowRythm(time) > time.beat;

    public int getNowTempo(MusicTime time) => Tempos.TakeWhile(change => change.time <= time).LastOrDefault()?.tempo ?? 120;

    public void ClearNote(int channel)
    {
        // Walks through a copy, since each delete takes a note out of the list itself.
        foreach (var note in Channels[channel].notes.ToList())
            note.delete();
    }

    public bool DeleteNote(Note note)
    {
        Channels[note.on.channel].notes.Remove(note);
        Tracks[note.on.track].notes.Remove(note);
        // The single & is needed: with && a missing NoteOn would leave the NoteOff in the song.
        return DeleteNoteOn(note.on) & DeleteNoteOff(note.off);
    }

    /// <summary>Takes any message out of the song; false when it was not there.</summary>
    public bool DeleteMessage(MidiMessage message) => message switch
    {
        NoteOn on => DeleteNoteOn(on),
        NoteOff off => DeleteNoteOff(off),
        ChannelMessage other => DeleteChanneMessage(other),
        SetTempo tempo => DeleteSetTempo(tempo),
        TimeSignature signature => DeleteTimeSignatureMessage(signature),
        SystemMessage other => DeleteSystemMessage(other),
        _ => false,
    };

    public bool DeleteNoteOn(NoteOn message) => Channels[message.channel].noteMessages.Remove(message);

    public bool DeleteNoteOff(NoteOff message) => Channels[message.channel].noteMessages.Remove(message);

    public bool DeleteProgramChangeMessage(ProgramChange message) => DeleteChanneMessage(message);

    public bool DeleteChanneMessage(ChannelMessage message) => Channels[message.channel].voiceMessages.Remove(message);

    public bool DeleteSystemMessage(SystemMessage message) => SystemMessages.Remove(message);

    /// <summary>
    /// SystemMessages is only touched when the change was found in Tempos, and true means it was in
    /// both.
    /// </summary>
    public bool DeleteSetTempo(SetTempo message) => Tempos.Remove(message) && DeleteSystemMessage(message);

    public bool DeleteTimeSignatureMessage(TimeSignature message) => Rythms.Remove(message) && DeleteSystemMessage(message);

    private static T? Refuse<T>(string warning)
        where T : class
    {
        // The null result lets callers pass a refusal on with ?. instead of catching an exception.
        Log.Line(warning);
        return null;
    }
}
