-- The Sky Is Out of Level
local s = GetID()

function s.isScale(card) return card:IsSetCard(0x1D6) and card:IsCanBeEffectTarget() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY | CATEGORY_TO_HAND,
    target = {
      can = function(_, p) return Duel.Has(s.isScale, p, LOCATION_PZONE) and #Duel.Find(Card.IsCanBeEffectTarget, p, LOCATION_ONFIELD, LOCATION_ONFIELD, c) > 1 end,
      act = function(e, p)
        local scale = Duel.Select(SELECT_RETURN_TO_HAND, p, s.isScale, LOCATION_PZONE, 0)
        local rest = Duel.Find(Card.IsCanBeEffectTarget, p, LOCATION_ONFIELD, LOCATION_ONFIELD, Group.Of(c, scale[1]))
        e:SetTargets(scale:Add(Duel.SelectFrom(p, rest, 1, 1, SELECT_DESTROY)))
      end,
    },
    operation = function(e)
      local both = e:GetTargets()
      if #both == 2 and Duel.SendToHand(both[1]) > 0 then Duel.Destroy(both[2]) end
    end,
  })
end
