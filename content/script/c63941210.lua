-- Gargantar of the White Scar
local s = GetID()

function s.isGargantar(c) return c:IsFaceup() and c:IsSetCard(0x1D7) end
function s.tributes(p) return Duel.Find(Card.IsReleasable, p, 0, LOCATION_MZONE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, toOther = true, position = POS_FACEUP_ATTACK,
    condition = function(_, p) return #s.tributes(p) > 0 and not Duel.Has(s.isGargantar, p, 0, LOCATION_MZONE) end,
    cost = function(_, p)
      local chosen = Duel.SelectFrom(p, s.tributes(p), 1, 1, SELECT_RELEASE, true)
      if #chosen == 0 then return false end
      Duel.Release(chosen)
    end,
  })
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, position = POS_FACEUP_ATTACK,
    condition = function(e, p)
      return Duel.HasRoomFor(e:GetHandler(), p) and Duel.Has(s.isGargantar, p, 0, LOCATION_MZONE) and not Duel.Has(s.isGargantar, p, LOCATION_MZONE)
    end,
  })
end
