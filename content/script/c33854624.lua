-- Hollowrift Culvert Drake
local s, id = GetID()

function s.isOtherDragon(m) return m:IsMonster() and m:IsRace(RACE_DRAGON) and not m:IsCode(id) end

function s.initial_effect(c)
  aux.AddHollowriftEntry(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, desc = 1, count = 1, key = 2,
    operation = function(_, p)
      local function find() aux.Search(p, s.isOtherDragon) end
      if Duel.GetPhase() == PHASE_END then find() else aux.Later(p, find) end
    end,
  }, aux.Searches(s.isOtherDragon)))
end
