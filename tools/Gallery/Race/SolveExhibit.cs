using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>Plays a run of a track's proof. A time-lapse of it ends when the rover has rolled out.</summary>
sealed class SolveExhibit(MissionRace race, Label caption) : Component, IUpdate
{
    const float RollOut = 3;

    /// <param name="choice">A track, and perhaps a <see cref="Trial"/> and a seed: l1_m4, terra/ford, l1_m4:plain:2.</param>
    public static void Build(string choice)
    {
        Workshop.StockMissions();
        var words = choice.Split(':');
        var trial = Enum.Parse<Trial>(words.ElementAtOrDefault(1) ?? nameof(Trial.Solution), ignoreCase: true);
        var race = MissionRace.Start(Solution.Load(words[0]).Attempt(trial, int.Parse(words.ElementAtOrDefault(2) ?? "0")));
        race.RowEvery = 0.1f;
        SceneryExhibits.PutUpBackground(words[0], TrackController.Instance.Location!);
        CameraManager.Instance.SetCameraTarget(GameCameras.Race, RoverBlackBox.Instance!.Object);
        CameraManager.Instance.SelectCamera(GameCameras.Race);
        var caption = App.Scenes.Active.AddCanvas("Caption").AddLabel("Row", "", Texts.Title).Sized(1400, 80).Pin(At.Bottom, new(0, 24));
        race.Object.Add(new SolveExhibit(race, caption));
    }

    public void Update()
    {
        var row = race.Rows[^1];
        caption.Text = $"{row.Place.X:0} m   {row.Speed:0} km/h   {row.Time:0} s   {race.Result?.End}";
        if (race.Result is null || App.Setup.FramesPerPicture is null) return;
        Enabled = false;
        this.After(RollOut, () => App.Quit());
    }
}
