namespace Tavik.API.Master;

/// <summary>A record that can be chosen from a drop-down list.</summary>
public interface DropdownOption
{
    string Text { get; }
}
