namespace Workshop;

/// <summary>
/// One step from the sources in "content" to what the app loads from "built".
/// A new one is one class in one file of the folder Steps, with one line in <see cref="Steps.All"/>.
/// It runs again when its inputs or its own source file change.
/// </summary>
public abstract class Step
{
    public abstract string Name { get; }

    /// <summary>Files, folders and all files of one kind in a folder ("content/operas/*.abc"), relative to the checkout. A step that takes something out of the packages names their lock file.</summary>
    public abstract string[] Inputs { get; }

    /// <summary>Makes everything anew. What an earlier run wrote and this one does not is removed afterwards.</summary>
    public abstract void Make(Bench bench);
}
