/// <summary>A dialog of the whole app. <see cref="DialogManager"/> opens it and keeps it for the next time.</summary>
public abstract class DialogBase : Popup;
