namespace Dunetrekka.Game;

/// <summary>A rover of the player's, as the online services keep it.</summary>
/// <param name="id">Its name there.</param>
/// <param name="find">Finds it in a profile.</param>
sealed class Garage(string id, Func<Profile, List<SubclassRoverModelElement>?> find)
{
    bool isSaving;

    public List<SubclassRoverModelElement> Rover { get; private set; } = [];

    public void TakeOver(Profile profile) => Rover = [.. RoverPartsManager.Instance.Known(find(profile), part => part.ID)];

    /// <summary>One rover is sent at a time, so that an earlier one can't arrive after the last.</summary>
    public async void Save(List<SubclassRoverModelElement> rover)
    {
        if (Backend.GetGarageJSON(Rover) == Backend.GetGarageJSON(rover)) return;
        Rover = rover;
        if (isSaving) return;

        isSaving = true;
        List<SubclassRoverModelElement> sent;
        ProfileRequest? answer;
        do
        {
            sent = Rover;
            answer = await Backend.ProfileSaveRoverToGarage(id, sent);
        }
        while (Rover != sent);
        isSaving = false;
        if (answer != null) TakeOver(answer.Profile);
    }
}
