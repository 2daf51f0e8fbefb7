using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

public class RivalTests
{
    const int Hour = 3600, Week = 7 * 24 * Hour, Monday = 1_704_067_200;

    static readonly ContentFolder files = new(Path.Combine(AppContext.BaseDirectory, "content"));
    static readonly GameContent content = new(files, ConfigurationDocument.Compose(files));

    static IEnumerable<int> Mondays => Enumerable.Range(0, 20).Select(week => Monday + week * Week);

    [Fact]
    public void A_board_fills_through_its_week_and_nobody_gets_worse()
    {
        foreach (var monday in Mondays)
        {
            var best = new Dictionary<string, int>();
            var improved = new HashSet<string>();
            for (var now = monday; now <= monday + Week; now += 4 * Hour)
            {
                var board = Board(monday, now);
                Assert.Subset(board.Select(row => row.UserID).ToHashSet(), best.Keys.ToHashSet());
                foreach (var row in board)
                {
                    Assert.InRange(long.Parse(row.race_mil_timestamp!) / 1000, monday, now);
                    Assert.True(row.mileage >= best.GetValueOrDefault(row.UserID));
                    if (row.mileage > best.GetValueOrDefault(row.UserID, int.MaxValue)) improved.Add(row.UserID);
                    best[row.UserID] = row.mileage;
                }
            }
            Assert.InRange(Board(monday, monday).Count, 4, 10);
            Assert.InRange(Board(monday, monday + 4 * Hour).Count, 12, 18);
            Assert.InRange(Board(monday, monday + Week - 24 * Hour).Count, 60, 80);
            Assert.True(improved.Count > best.Count / 2);
            Assert.Equal(JArray.FromObject(Board(monday, monday + Week)), JArray.FromObject(Board(monday, monday + 9 * Week)));
        }
    }

    [Fact]
    public void A_name_keeps_its_id_its_outfit_and_roughly_its_place()
    {
        var boards = Mondays.Select(monday => Board(monday, monday + Week));
        var rows = boards.SelectMany(board => board.Select((row, index) => (Row: row, Share: (double)index / board.Count)));
        Assert.All(rows.GroupBy(entry => entry.Row.nickname), weeks =>
        {
            Assert.Single(weeks.Select(week => (week.Row.UserID, string.Concat(week.Row.pilot_skin!))).Distinct());
            Assert.InRange(weeks.Max(week => week.Share) - weeks.Min(week => week.Share), 0, 0.55);
        });
    }

    [Fact]
    public void The_usual_run_ends_around_place_thirty_and_better_rovers_stand_higher()
    {
        foreach (var (mission, field) in content.Rivals.Fields)
        {
            var board = Board(Monday, Monday + Week, mission);
            var reaches = board.ConvertAll(row => field.Rovers.Single(rover => content.RivalRovers[rover.Key] == row.garage).Value);
            Assert.InRange(board.Count(row => row.mileage > field.UsualDistance * 100) + 1, 28, 32);
            Assert.True(board[0].mileage >= field.BestDistance * 100);
            Assert.Equal((field.Rovers.Values.Max(), field.Rovers.Values.Min()), (reaches[0], reaches[^1]));
            var means = reaches.Chunk(15).Select(places => places.Average()).ToList();
            Assert.Equal(means.OrderDescending(), means);
        }
    }

    [Fact]
    public void A_board_ends_at_the_last_paid_place_but_the_final_place_is_counted_among_all()
    {
        using var cloud = new TestCloud(small =>
        {
            var drivers = small["server/rivals"]!["drivers"]!;
            for (var i = 0; i < 100; i++) drivers[$"rival_{i}"] = drivers["rival_bo"]!.DeepClone();
        });
        var player = cloud.NewPlayer();
        player.WinStars(3);
        player.Ask("profile_get_farming_missions_config() { ID }");
        player.DriveEndless(1_00);
        cloud.Now = cloud.Now.AddDays(7);

        foreach (var query in new[] { "players", "players_short" })
            Assert.Equal(50, player.Ask($"profile_get_weekly_farming_tournament_{query}(tournament_id:'{TestPlayer.Tournament}') {{ UserID }}").Count());
        var claim = player.Ask("profile_get_farming_tournament_reward() { rewards { currencies { count } } profile { tournament_positions { index } } }");
        Assert.Empty(claim["rewards"]!);
        Assert.InRange((int)claim.SelectToken("$..index")!, 61, 81);
    }

    static List<TournamentPlayer> Board(int monday, int now, string mission = "l1_el") =>
        new Boards(content).Of(new(), Tournament.Id(mission, monday), now);
}
