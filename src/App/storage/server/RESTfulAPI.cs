using Tavik.API.APIClient.Extensions;

namespace Tavik.API.APIClient;

/// <summary>A record that the server keeps under a key. Its class name gives its path.</summary>
public abstract class RESTfulAPI<T, IDType> : Json.ISerializable where T : RESTfulAPI<T, IDType>, new()
{
    public static string TableName { get; } = typeof(T).Name.ToPluralForm().ToSnake();

    public abstract IDType? ID { get; set; }

    /// <summary>A number is missing at 0, a text when there is none; an empty text is a key.</summary>
    public virtual bool IsNew => EqualityComparer<IDType>.Default.Equals(ID, default);

    /// <summary>True for the one record of its kind that a parent has.</summary>
    public virtual bool IsSingleResource => false;

    public virtual string Path => "/" + (IsSingleResource ? typeof(T).Name.ToSnake() : TableName);

    public virtual string PathForDestroy => $"/{TableName}/{ID}";

    public static Task<T[]> All() => HTTPClient.GetArray<T>(new T().Path);

    public static Task<T?> Get() => HTTPClient.Get<T>();

    public static Task<T?> Find(IDType id) => HTTPClient.Get<T>($"/{TableName}/{id}", shown: $"/{TableName}/…");

    /// <summary>Creates or updates the record at the server. The record itself stays as it is, whatever the server answers.</summary>
    public async Task Save()
    {
        if (IsNew)
        {
            BeforeCreated();
            await HTTPClient.Send<T>(ToJson(), Path, "POST");
            AfterCreated();
        }
        else
        {
            BeforeUpdated();
            await HTTPClient.Send<T>(ToJson(), Path, "PUT");
            AfterUpdated();
        }
    }

    public virtual async Task Destroy()
    {
        BeforeDestroy();
        await HTTPClient.Send<T>(ToJson(), PathForDestroy, "DELETE");
        AfterDestroy();
    }

    public virtual string ToJson() => Json.Serialize(this);

    public override string ToString() => ToJson();

    protected virtual void BeforeCreated()
    {
    }

    protected virtual void AfterCreated()
    {
    }

    protected virtual void BeforeUpdated()
    {
    }

    protected virtual void AfterUpdated()
    {
    }

    protected virtual void BeforeDestroy()
    {
    }

    protected virtual void AfterDestroy()
    {
    }
}
