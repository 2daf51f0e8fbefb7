using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A planet's campaign as one tile: its picture and a bar of its missions, or a stamp when all are done.</summary>
public sealed partial class CompanyMissionGroupUI : Component
{
    const float FinishedIconAlpha = 0.35f;

    PlanetProgressItemUI? lastOpenSegment;
    Sequence? ending;
    int finished;
    bool hasBar, wasTipShown;

    public Observable<Unit> OnMissionClick => company.Clicks;

    public void Initialize(GameLocationDataItem location)
    {
        ShowAvailable(location);
        BuildBar(location.CompanyMissions);
        if (!CoreData.BasicUserProgress!.IsAllLocationMissionsComplete(location) || lastOpenSegment is null) return;
        icon.Alpha = FinishedIconAlpha;
        finishedGroup.Alpha = 1;
        availableGroup.Alpha = 0;
        availableGroup.Interactable = false;
        SetBlinkAnimation(false);
    }

    public void SetBlinkAnimation(bool isEnable)
    {
        animator.Enabled = isEnable;
        if (!isEnable) Object.LocalScale = Vector2.One;
    }

    /// <summary>Counts the last mission, and stamps the tile.</summary>
    public void ShowEndLocationAnimation(GameLocationDataItem location, Action? callback)
    {
        const float StampScale = 5.6f;
        var missions = location.CompanyMissions;
        ShowAvailable(location);
        if (!hasBar) BuildBar(missions);
        availableGroup.Interactable = false;
        ending = new Sequence()
            .AppendInterval(0.75f)
            .Append(CampaignProgress.Finish(lastOpenSegment, progress, finished, missions.Count))
            .AppendInterval(0.5f)
            .Append(availableGroup.TweenAlpha(0, 0.2f))
            .Append(finishedGroup.TweenAlpha(1, 0.5f))
            .Join(new Sequence().Append(finishedGroup.Object.TweenScale(StampScale, 0.2f)).Append(finishedGroup.Object.TweenScale(1, 0.3f)))
            .AppendInterval(1)
            .OnComplete(() =>
            {
                availableGroup.Interactable = true;
                callback?.Invoke();
            })
            .BoundTo(this);
    }

    protected override void OnCreated() => info.OnClick(ShowTip);

    void ShowAvailable(GameLocationDataItem location)
    {
        ending?.Kill(complete: true);
        picture.Sprite = location.MissionSprite;
        title.Text = TextPresets.GetLocalization(InGameText.COMPANY);
        finishedText.Text = TextPresets.GetLocalization(InGameText.PLANET_COMPLETE);
        icon.Alpha = 1;
        finishedGroup.Alpha = 0;
        availableGroup.Alpha = 1;
        availableGroup.Interactable = true;
    }

    void BuildBar(List<GameMissionDataItem> missions)
    {
        finished = CampaignProgress.CountCompleted(missions);
        hasBar = true;
        progress.Text = CampaignProgress.Format(finished, missions.Count);
        var segments = CampaignProgress.BindSegments(row, missions, [frame, .. separators], reserved: SeparatorWidth * missions.Count + 1);
        lastOpenSegment = segments.ElementAtOrDefault(missions.FindLastIndex(mission => CampaignProgress.RecordOf(mission) is not null));

        while (separators.Count < segments.Length - 1) separators.Add(row.AddColor("Separator", Colors.Sunk).Sized(SeparatorWidth, 26));
        foreach (var (i, separator) in separators.Index()) separator.Object.Active = i < segments.Length - 1;
        foreach (var (i, segment) in segments.Index())
        {
            segment.Object.MoveToLast();
            separators.ElementAtOrDefault(i)?.Object.MoveToLast();
        }
    }

    void ShowTip()
    {
        if (wasTipShown) return;
        wasTipShown = true;
        UIManager.Instance.ShowTip(info.Object.Rect!.WorldCenter, new()
        {
            HeaderText = TextPresets.GetLocalization(InGameText.COMPANY),
            BodyText = TextPresets.GetLocalization(InGameText.CAMPAIGN_MISSION_INFO),
            TipAnchor = UITip.TipAnchor.DownRight, BodyWidth = 600, IsFullscreenTransparentButton = true,
        });
    }
}
