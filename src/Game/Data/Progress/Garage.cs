namespace Dunetrekka.Game;

/// <summary>A rover of the player's, as the online services keep it.</summary>
/// <param name="id">Its name there.</param>
/// <param name="find">Finds it in a profile.</param>
sealed class Garage(string id, Func<Profile, List<SubclassRoverModelElement>?> find)
{
    public List<SubclassRoverModelElement> Rover { get; private set; } = [];

    /// <summary>How often the player has changed it.</summary>
    public int Edition { get; private set; }

    public bool IsSaving { get; private set; }

    /// <param name="edition">As of the request: what the player has saved since then stays.</param>
    public void TakeOver(Profile profile, int edition = 0)
    {
        if (edition == Edition) Rover = [.. RoverPartsManager.Instance.Known(find(profile), part => part.ID)];
    }

    /// <summary>One rover is sent at a time, so that an earlier one can't arrive after the last.</summary>
    public async void Save(List<SubclassRoverModelElement> rover)
    {
        if (Backend.GetGarageJSON(Rover) == Backend.GetGarageJSON(rover)) return;
        Rover = rover;
        Edition++;
        if (IsSaving) return;

        IsSaving = true;
        int sent;
        ProfileRequest? answer;
        do
        {
            sent = Edition;
            answer = await Backend.ProfileSaveRoverToGarage(id, Rover);
        }
        while (answer != null && sent != Edition);
        IsSaving = false;
        if (answer != null) TakeOver(answer.Profile, sent);
    }
}
