-- Calcurion Napier
local s = GetID()

function s.isCalcurion(c) return c:IsSetCard(0x1D1) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = function(e, p)
      return Duel.HasRoomFor(e:GetHandler(), p) and Duel.Has(function(o) return o:IsFaceup() and s.isCalcurion(o) end, p, LOCATION_ONFIELD)
    end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, category = CATEGORY_DAMAGE,
    possible = aux.Exists(s.isCalcurion, LOCATION_GRAVE),
    operation = function(_, p) Duel.Damage(1 - p, 200 * #Duel.Find(s.isCalcurion, p, LOCATION_GRAVE)) end,
  })
end
