-- Knock That Nobody Made
local s = GetID()

function s.hasJustCome(m) return m:IsSpecialSummoned() and m:GetTurnID() == Duel.GetTurn() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = function(_, p) return Duel.GetTurnPlayer() ~= p and Duel.Has(s.hasJustCome, p, 0, LOCATION_MZONE, 2) end,
    cost = aux.SendSelf,
    operation = function(_, p) aux.Forbid(1 - p, EFFECT_CANNOT_SPECIAL_SUMMON) end,
  })
end
