namespace Dunetrekka.Game;

/// <summary>The mission's number, the share of the way that is done, the distance and the time. Endless races have only the last two.</summary>
public sealed class ProgressViewUI(Label missionName, CustomSliderUI progressSlider, Label progressMileage, Label time) : Component, IUpdate
{
    float finish;
    int metres, tenths;

    public void Update()
    {
        if (RoverBlackBox.Instance is not { } rover) return;
        var mileage = rover.RealMileage.Value;
        progressSlider.Value = mileage / finish;
        if ((int)MathF.Round(mileage) is var newMetres && newMetres != metres)
            progressMileage.Text = TextPresets.GetLocalization(InGameText.MILEAGE_FORMAT, metres = newMetres);

        var newTenths = (int)(TimeManager.Instance.RaceTime.Value * 10);
        if (newTenths == tenths) return;
        tenths = newTenths;
        time.Text = $"{tenths / 600}:{tenths / 10 % 60:00}.{tenths % 10}";
    }

    protected override void OnEnabled()
    {
        var hasEnd = GameModeManager.Instance.CurrentUserActivityState != UserActivityGameState.Farming;
        progressSlider.Object.Active = missionName.Object.Active = hasEnd;
        finish = hasEnd ? TrackController.Instance.TrackObjectsController?.Finish?.Position.X ?? 1 : 1;
        var number = GameLocationsManager.Instance.GetPositionInLocation(CoreData.BasicUserProgress!.CurrentMission.ID);
        missionName.Text = $"{TextPresets.GetLocalization(InGameText.MISSION_LABEL)} {number}";
        metres = tenths = -1;
        Update();
    }
}
