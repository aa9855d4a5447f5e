namespace Corvane2018.Lib;

/// <summary>The one record of its type, with its fields in a plain file of its own. It is read when it is first asked for.</summary>
public abstract class LocalRecordStore<T> : Singleton<T>
    where T : LocalRecordStore<T>, new()
{
    private readonly SaveFile _file = new(typeof(T));

    protected LocalRecordStore() => Load();

    /// <summary>What the file does not name keeps its value.</summary>
    public void Load() => _file.Load(this);

    public void Save() => _file.Save(Instance);

    public void Delete() => _file.Delete();
}
