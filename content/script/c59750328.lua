-- Everything out of the Larder
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    draws = 2, category = CATEGORY_DRAW,
    condition = function(e, p) return Duel.GetTurnPlayer() == p and #Duel.GetCards(p, LOCATION_HAND):Without(e:GetHandler()) <= 2 end,
    operation = function(_, p)
      Duel.Draw(p, 2)
      aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON)
      aux.Later(p, function() Duel.SendToGrave(Duel.GetCards(p, LOCATION_HAND)) end, aux.OwnPhase(PHASE_END))
    end,
  })
end
