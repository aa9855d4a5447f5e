namespace Corvane2018.InGame;

public static class CategoryExtension
{
    public static Group GetGroup(this Category category) => category switch
    {
        Category.Reading => Group.Reading,
        Category.FirstLookingRight or Category.FirstLookingLeft => Group.FirstLooking,
        Category.Bongo => Group.Rhythm,
        Category.PlayingPiano or Category.ListeningMelody or Category.PlaceNote => Group.Listening,
        _ => Group.Collection,
    };
}
