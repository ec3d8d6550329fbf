-- Spark That Fetches Its Friends
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({
    count = 1, key = 1, condition = aux.InMainPhase,
  }, aux.Revives(function(m) return m:IsLevel(2) or m:GetLink() == 2 end)))
end
