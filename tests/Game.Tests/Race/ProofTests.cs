using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public class ProofTests
{
    public static TheoryData<string> Tracks => [.. Proof.Missions, .. Proof.Chunks];

    [Theory]
    [MemberData(nameof(Tracks))]
    public void A_track_is_proven_by_its_solution(string track)
    {
        var verdict = new Proof(track, seeds: 1).Judge();
        Assert.True(verdict.Faults.Count == 0, $"{verdict}");
    }

    [Fact]
    public void Few_missions_may_be_won_carelessly() => Assert.Empty(Excuses.Excesses());

    [Theory]
    [InlineData("jump geyser", "jump", "")]
    [InlineData("jump", "geyser low", "low")]
    [InlineData("geyser push", "geyser", "geyser push")]
    public void Orders_of_a_hint_need_their_signs(string signs, string last, string missing)
    {
        var track = TrackFormatTests.FileOf($$"""{ "kind": "level", "length": 9, "things": [{{string.Join(',', "jump jump geyser".Split(' ')
            .Select(warns => $$"""{ "kind": "sign", "at": 1, "warns": "{{warns}}" }"""))}}] }""");
        var hint = new Hint { Rover = [], Signs = OrdersFor(signs), Last = OrdersFor(last) };
        Assert.Equal(missing, string.Join(' ', hint.MissingSigns(track)).ToLowerInvariant());

        static Dictionary<Warning, Dictionary<float, string>> OrdersFor(string signs) =>
            signs.Split(' ').ToDictionary(sign => Enum.Parse<Warning>(sign, ignoreCase: true), _ => new Dictionary<float, string>());
    }

    [Fact]
    public void The_last_solution_wins_three_stars_in_the_whole_game_with_the_bomb_of_its_mission()
    {
        const string Late = "l5_m8";
        using var run = RunningGame.StartWithSolution(Late);
        var progress = CoreData.BasicUserProgress!;
        var game = GameModeManager.Instance;
        var solution = Solution.Load(Late);
        var mission = GameMissionsManager.Instance.GetGameItemByID(Late);
        Assert.Equal(mission.BombTimer, (int)RoverBlackBox.Instance!.CargoBombs[0].Timer.CurrentValue.TotalSeconds);

        run.Create("Driver").Add(new MissionDriver(solution.Attempt().Plan, seed: 0));
        run.Host.StepUntil(() => game.State is not (WAITING_RUN or GAME_RUNING), atMostSeconds: 100);
        run.Host.StepSeconds(3);
        Assert.Equal((FINISH, 3), (game.State, progress.CompanyMissions.Value[Late].Stars));
    }

    [Theory]
    [InlineData("l1_m1", "rocket cab - .|battery - - parcel|f1 f1 f1 f1", "it takes 1 × rocket, and a player has 0")]
    [InlineData("l1_m2", "parcel f1 cab -|. battery - -|f1 . . .", "no screw leads from a f1 to the cockpit")]
    [InlineData("l1_m3", ". cab - .|battery - - parcel", "the garage says MissingPackage")]
    [InlineData("l1_m3", ". f2 - cab -|parcel parcel battery - -", "it takes 1 × f2, and a player has 0")]
    [InlineData("l1_m4", ". . cab - . .|f2 - - - crate -|. . battery . . .", null)]
    [InlineData("l7_m2", ". cab - . .|battery - - crate -|candy . . . .", "it takes 1 × candy, and a player has 0")]
    public void A_solution_is_built_in_the_garage_of_what_a_player_has_by_then(string mission, string rows, string? objection)
    {
        using var run = new TestRun(Workshop.StockMissions);
        Assert.Equal(objection, new Belongings(mission).Objections(RoverDrawing.Read(rows.Split('|'))).SingleOrDefault());
    }
}
